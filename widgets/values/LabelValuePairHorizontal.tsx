import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DottedDivider } from '@/widgets/cards/DottedDivider';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { shownValue, type ShownValue } from './shownValue';

type LabelValuePairHorizontalProps = {
  label: string;
  value?: ShownValue;
  /** A second line under the value. */
  value2?: ShownValue;
  containerStyle?: StyleProp<ViewStyle>;
  labelProps?: TextProps;
  valueProps?: TextProps;
  value2Props?: TextProps;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  value2Style?: StyleProp<TextStyle>;
  showDottedLine?: boolean;
  showOnlyIfValueIsAvailable?: boolean;
  testID?: string;
};

export function LabelValuePairHorizontal({
  label,
  value,
  value2,
  containerStyle,
  labelProps,
  valueProps,
  value2Props,
  labelStyle,
  valueStyle,
  value2Style,
  showDottedLine = true,
  showOnlyIfValueIsAvailable = false,
  testID,
}: LabelValuePairHorizontalProps) {
  if (showOnlyIfValueIsAvailable && !value) return null;
  return (
    <View>
      <View style={[globalStyles.flexRow, globalStyles.justifyBetween, containerStyle]} testID={testID}>
        <Text
          variant="h5"
          {...labelProps}
          color={lightColors.grey4}
          style={[labelProps?.style, labelStyle, styles.label]}
          testID="label"
        >
          {label}
        </Text>
        <View style={styles.values}>
          <Text
            testID="value"
            variant="h5"
            weight="bold"
            {...valueProps}
            style={[styles.right, valueProps?.style, valueStyle]}
          >
            {shownValue(value)}
          </Text>
          {value2 ? (
            <Text
              testID="value2"
              variant="h5"
              {...value2Props}
              style={[value2Props?.style, value2Style, styles.right]}
            >
              {value2}
            </Text>
          ) : null}
        </View>
      </View>
      {showDottedLine && <DottedDivider />}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flex: 1, maxWidth: '40%' },
  values: { maxWidth: '55%' },
  right: { textAlign: 'right' },
});
