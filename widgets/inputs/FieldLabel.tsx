import { StyleSheet, View } from 'react-native';
import { isOn } from '@/core/settings/remoteSettings';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type FieldLabelProps = {
  label: string;
  mandatory?: boolean;
  disabled?: boolean;
  /** The id by which the text box refers to this label, for screen readers. */
  nativeID?: string;
  testID?: string;
};

/** The label above a field, with a star if the field is required. */
export function FieldLabel({ label, mandatory, disabled, nativeID, testID }: FieldLabelProps) {
  const starFirst = isOn('MANDATORY_PREFIX');
  const star = mandatory && (
    <Text variant="h5" color={lightColors.red}>
      *
    </Text>
  );
  return (
    <View style={[styles.row, disabled && styles.disabled]}>
      {starFirst && star}
      <Text variant="h5" color={lightColors.grey4} style={styles.label} nativeID={nativeID} testID={testID}>
        {label}
      </Text>
      {!starFirst && star}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingBottom: 10, paddingHorizontal: 5 },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1 },
});
