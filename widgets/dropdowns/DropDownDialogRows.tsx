import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { concateWithDash } from '@/core/screen/testIds';
import { type OptionItem } from '@/core/values/selection';
import { CheckBoxV2 } from '@/widgets/inputs/CheckBoxV2';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { shownLabel } from './selectionRules';

// `onChange` is declared as a method, because TypeScript then also accepts callbacks for a subtype of `OptionItem`.
type RowProps = { item: OptionItem; isOn: boolean; onChange(item: OptionItem, isOn: boolean): void };

export const RadioRow = memo(function RadioRow({ item, isOn, onChange }: RowProps) {
  return (
    <Pressable
      style={styles.row}
      onPress={() => onChange(item, true)}
      role="radio"
      aria-checked={isOn}
      testID={`dropdown-single-select-${concateWithDash(shownLabel(item))}`}
    >
      <ExpoIcons
        iconType="MaterialCommunityIcons"
        iconName={isOn ? 'radiobox-marked' : 'radiobox-blank'}
        iconSize={24}
        color={isOn ? lightColors.primary : lightColors.grey3}
      />
      <Text weight="bold" style={styles.radioLabel}>
        {shownLabel(item)}
      </Text>
    </Pressable>
  );
});

export const CheckRow = memo(function CheckRow({ item, isOn, onChange }: RowProps) {
  return (
    <CheckBoxV2
      checked={isOn}
      setChecked={isTicked => onChange(item, isTicked)}
      label={shownLabel(item)}
      labelProps={{ variant: 'h4', weight: 'bold' }}
      pressableStyle={styles.checkLabel}
      testID={`checkbox-item-${concateWithDash(shownLabel(item))}`}
    />
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  radioLabel: { width: '85%' },
  checkLabel: { flex: 1, minHeight: 44, justifyContent: 'center' },
});
