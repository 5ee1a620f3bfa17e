import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { concateWithDash } from '@/core/screen/testIds';
import { RadioButton } from '@/widgets/inputs/RadioButton';
import { lightColors } from '@/widgets/theme/theme';
import { type ChoiceRowProps, isMarked, isSameRow } from './choiceRow';
import { shownLabel } from './selectionRules';

/** `appendIdInValue` has no effect. It is declared only to be removed from the item that `onSelect` gets. */
type SingleSelectProps = ChoiceRowProps & { appendIdInValue?: boolean };

export const SingleSelect = memo(function SingleSelect(props: SingleSelectProps) {
  const { onSelect, selectedIds: _marks, appendIdInValue: _unused, ...item } = props;
  const dashedValue = concateWithDash(item.value);
  return (
    <RadioButton
      checked={isMarked(props)}
      setChecked={() => {
        if (!item.disabled) onSelect(item, item._id);
      }}
      disabled={!!item.disabled}
      label={shownLabel(item)}
      labelProps={{
        variant: 'h4',
        color: item.disabled ? lightColors.grey6 : lightColors.typography,
        testID: `dropdown-single-select-label-${dashedValue}`,
      }}
      pressableStyle={styles.label}
      testID={`dropdown-single-select-${dashedValue}`}
    />
  );
}, isSameRow);

const styles = StyleSheet.create({ label: { flex: 1, minHeight: 44, justifyContent: 'center' } });
