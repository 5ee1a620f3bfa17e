import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { shownValue, type ShownValue } from './shownValue';

type IconLabelValueProps = {
  /** Name of a Feather icon, shown beside the label. */
  icon?: string;
  label: string;
  value?: ShownValue;
  containerStyle?: StyleProp<ViewStyle>;
  showOnlyIfValueIsAvailable?: boolean;
  testID?: string;
};

export function IconLabelValue({
  icon,
  label,
  value,
  containerStyle,
  showOnlyIfValueIsAvailable = false,
  testID = 'icon-label-value-container',
}: IconLabelValueProps) {
  if (showOnlyIfValueIsAvailable && !value) return null;
  return (
    <View style={[globalStyles.flexRowAlignCenter, styles.row, containerStyle]} testID={testID}>
      {icon && (
        <ExpoIcons
          color={lightColors.grey4}
          iconName={icon}
          iconSize={18}
          iconType="FeatherIcons"
          testID="icon-label-value-icon"
        />
      )}
      <Text style={styles.label} testID="icon-label-value-label" variant="h5">
        {label}
      </Text>
      <Text style={styles.value} testID="icon-label-value-value" variant="h5">
        {shownValue(value)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 10, paddingVertical: 10 },
  label: { width: '50%' },
  value: { flex: 1 },
});
