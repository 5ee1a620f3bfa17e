import { type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { leaveField } from '@/platform/leaveField';
import { Pressable, type PressableProps } from '@/widgets/theme/Pressable';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

const variants = {
  primary: { background: lightColors.primary, border: lightColors.primary, label: lightColors.white },
  primaryRed: {
    background: lightColors.primaryRed,
    border: lightColors.primaryRed,
    label: lightColors.white,
  },
  grey: { background: lightColors.background2, border: lightColors.background2, label: lightColors.primary },
  white: {
    background: lightColors.background,
    border: lightColors.grey7,
    label: lightColors.typographyDarkGrey,
  },
  'white-blue-border': {
    background: lightColors.background,
    border: lightColors.primary,
    label: lightColors.primary,
  },
  'primaryRed-disabled': {
    background: lightColors.primaryRedDisabled,
    border: lightColors.primaryRedDisabled,
    label: lightColors.white,
  },
  'primary-disabled': {
    background: lightColors.lightPurple,
    border: lightColors.lightPurple,
    label: lightColors.white,
  },
  'white-disabled': {
    background: lightColors.background2,
    border: lightColors.background2,
    label: lightColors.grey7,
  },
} as const;

const roundings = { sm: 10, md: 20, lg: 30 } as const;

export type ButtonProps = {
  children?: ReactNode;
  onPress?: PressableProps['onPress'];
  /**
   * Colours of the button. To disable a button, set `disabled` and also choose a "-disabled" variant: `disabled`
   * doesn't change the colours, and the variant doesn't block taps.
   */
  buttonColorVariant?: keyof typeof variants;
  buttonRounded?: keyof typeof roundings;
  /** Whether the button fills the free width of its row. */
  fill?: boolean;
  isLoading?: boolean;
  disabled?: boolean;
  /** Whether the button shrinks slightly while it is pressed. */
  scaledPressable?: boolean;
  rightIcon?: ReactNode;
  labelProps?: TextProps;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: ViewStyle;
  buttonProps?: PressableProps;
  testID?: string;
};

export function Button({
  children,
  onPress,
  buttonColorVariant = 'primary',
  buttonRounded = 'md',
  fill = false,
  isLoading = false,
  disabled = false,
  scaledPressable = false,
  rightIcon,
  labelProps,
  labelStyle,
  style,
  buttonStyle,
  buttonProps,
  testID = 'button',
}: ButtonProps) {
  const isDisabled = isLoading || disabled;
  const colors = variants[buttonColorVariant];
  const [scale] = useState(() => new Animated.Value(1));

  function pressIn() {
    leaveField?.();
    if (scaledPressable) Animated.spring(scale, { toValue: 0.96, useNativeDriver: true }).start();
  }
  const pressOut = () => Animated.timing(scale, { toValue: 1, duration: 300, useNativeDriver: true }).start();

  return (
    <Pressable
      accessibilityLabel={typeof children === 'string' ? children : undefined}
      accessibilityRole="button"
      aria-busy={isLoading}
      aria-disabled={isDisabled}
      activeOpacity={0.8}
      disabled={isDisabled}
      hitSlop={2}
      onPress={onPress}
      onPressIn={onPress && pressIn}
      onPressOut={scaledPressable ? pressOut : undefined}
      style={fill && styles.fill}
      testID={testID}
      {...buttonProps}
    >
      <Animated.View
        style={[
          styles.body,
          // Make the button as high as a neighbouring one whose label takes two lines.
          fill && styles.grown,
          {
            borderRadius: roundings[buttonRounded],
            backgroundColor: colors.background,
            borderColor: colors.border,
          },
          style,
          scaledPressable && { transform: [{ scale }] },
          buttonStyle,
        ]}
        testID="button-container"
      >
        {/* While the button is loading, its label is hidden but still determines the button's size. */}
        <View aria-hidden={isLoading} style={[styles.content, isLoading && styles.invisible]}>
          <Text
            {...labelProps}
            color={colors.label}
            style={[styles.label, labelProps?.style, labelStyle]}
            testID="button-text"
          >
            {children}
          </Text>
          {rightIcon && <View testID="right-icon">{rightIcon}</View>}
        </View>
        {isLoading && (
          <ActivityIndicator color="white" size="small" style={StyleSheet.absoluteFill} testID="loader" />
        )}
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  grown: { flexGrow: 1 },
  body: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderWidth: 1,
  },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  invisible: { opacity: 0 },
  label: { flexShrink: 1, textAlign: 'center' },
});
