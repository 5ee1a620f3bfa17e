import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { concateWithDash } from '@/core/screen/testIds';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { lightColors } from '@/widgets/theme/theme';
import { type ChoiceRowProps, isMarked, isSameRow } from './choiceRow';
import { shownLabel } from './selectionRules';

export const MultiSelect = memo(function MultiSelect(props: ChoiceRowProps) {
  const { onSelect, selectedIds: _marks, ...item } = props;
  const dashedValue = concateWithDash(item.value);
  return (
    <CheckBox
      checked={isMarked(props)}
      setChecked={() => onSelect(item, item._id)}
      disabled={!!item.disabled}
      label={shownLabel(item)}
      labelProps={{
        variant: 'h4',
        color: item.disabled ? lightColors.grey6 : lightColors.typography,
        testID: `dropdown-multi-select-label-${dashedValue}`,
      }}
      pressableStyle={styles.label}
      testID={`dropdown-multi-select-${dashedValue}`}
    />
  );
}, isSameRow);

const styles = StyleSheet.create({ label: { flex: 1 } });
