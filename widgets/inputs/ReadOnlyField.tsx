import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type ReadOnlyFieldProps = {
  label: string;
  value?: string;
  isDeleteAvailable?: boolean;
  onDeletePress?: () => void;
  testID: string;
};

/** A label over a greyed value that can only be deleted, not edited. */
export function ReadOnlyField({
  label,
  value,
  isDeleteAvailable,
  onDeletePress,
  testID,
}: ReadOnlyFieldProps) {
  return (
    <View style={styles.column}>
      <View style={styles.header}>
        <Text variant="h5" style={styles.label} testID={`${testID}-label`}>
          {label}
        </Text>
        {isDeleteAvailable && (
          <SvgIcon
            icon="DeleteIcon"
            color={lightColors.error}
            onPress={onDeletePress}
            testID={`${testID}-delete-button`}
          />
        )}
      </View>
      <View style={styles.box}>
        <Text
          variant="h5"
          color={lightColors.typographyLightGrey}
          numberOfLines={1}
          style={styles.value}
          testID={`${testID}-value`}
        >
          {value}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { paddingTop: 10 },
  // Always as high as a label with the delete icon, so that fields beside each other line up.
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  label: { paddingLeft: 6, flexShrink: 1 },
  box: {
    marginTop: 8,
    height: 50,
    borderWidth: 1,
    borderColor: lightColors.grey10,
    borderRadius: 10,
    backgroundColor: lightColors.background10,
    paddingLeft: 10,
  },
  value: { paddingVertical: 14 },
});
