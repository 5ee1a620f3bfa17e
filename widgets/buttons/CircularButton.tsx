import { type ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '@/widgets/theme/Pressable';

type CircularButtonProps = {
  buttonColor: ColorValue;
  children: ReactNode;
  onClick?: () => void;
  /** Style of the button, including its size. */
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** What the button does, for screen readers, which can't read its icon. */
  accessibilityLabel?: string;
  testID?: string;
};

export function CircularButton({
  buttonColor,
  children,
  onClick,
  containerStyle,
  disabled = false,
  accessibilityLabel,
  testID = 'circular-button',
}: CircularButtonProps) {
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      hitSlop={4}
      onPress={onClick}
      style={[
        styles.circle,
        { backgroundColor: buttonColor, shadowColor: buttonColor, opacity: disabled ? 0.3 : 1 },
        containerStyle,
      ]}
      testID={testID}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    padding: 10,
    aspectRatio: 1,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.22,
    shadowRadius: 2.22,
    elevation: 3,
  },
});
