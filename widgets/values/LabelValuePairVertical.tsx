import { type ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { shownValue, type ShownValue } from './shownValue';

type LabelValuePairVerticalProps = {
  label?: string;
  value?: ShownValue;
  /** `labelChildren` and `valueChildren` are shown instead of the texts of the label and the value. */
  labelChildren?: ReactNode;
  valueChildren?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  labelProps?: TextProps;
  valueProps?: TextProps;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  testID?: string;
};

export const LabelValuePairVertical = ({
  label,
  value,
  labelChildren,
  valueChildren,
  containerStyle,
  labelProps,
  valueProps,
  labelStyle,
  valueStyle,
  testID,
}: LabelValuePairVerticalProps) => (
  <View style={containerStyle}>
    <Text
      color={lightColors.background5}
      testID={testID ?? 'label'}
      variant="h5"
      {...labelProps}
      style={[labelProps?.style, labelStyle]}
    >
      {labelChildren ?? label}
    </Text>
    <Text
      testID={testID ?? 'value'}
      variant="h5"
      weight="bold"
      {...valueProps}
      style={[valueProps?.style, valueStyle]}
    >
      {valueChildren ?? shownValue(value)}
    </Text>
  </View>
);
