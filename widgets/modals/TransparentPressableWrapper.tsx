import { type ReactNode } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView, KeyboardController } from '@/platform/keyboard';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { lightColors } from '@/widgets/theme/theme';
import { keepTouch } from '@/widgets/theme/touchArea';
import { modalStyles } from './modalStyles';

type TransparentPressableWrapperProps = {
  onClose?: () => void;
  closeOnBackgroundClick?: boolean;
  /** Whether to dim the screen beneath. */
  isDimmed?: boolean;
  /** Whether to leave out the white card, for children with their own background. */
  customBackground?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the layer that positions the content, by default in the middle. */
  transparentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
};

/** A dimmed background with a card in the middle, for the inside of a modal window. */
export function TransparentPressableWrapper({
  onClose,
  closeOnBackgroundClick = false,
  isDimmed = true,
  customBackground = false,
  containerStyle,
  transparentContainerStyle,
  testID = 'transparent-pressable-wrapper',
  children,
}: TransparentPressableWrapperProps) {
  return (
    <KeyboardAvoidingView behavior="padding" style={globalStyles.fill}>
      {/* The background is beside the content, not around it, so that it never gets taps on the content. */}
      <View
        // Use a View for the background: a Pressable would come first in the tab order.
        onResponderRelease={closeOnBackgroundClick ? onClose : undefined}
        onStartShouldSetResponder={keepTouch}
        style={[styles.backdrop, isDimmed && styles.dimmed]}
        testID={testID}
      />
      <View style={[styles.place, transparentContainerStyle]}>
        {customBackground ? (
          children
        ) : (
          <View
            onResponderRelease={Keyboard.dismiss}
            // The card takes touches only while the keyboard is open: on Android, a view that takes a touch also takes
            // its movement, so that nothing inside the view would scroll.
            onStartShouldSetResponder={KeyboardController.isVisible}
            style={[modalStyles.card, containerStyle]}
          >
            {children}
          </View>
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
  },
  dimmed: { backgroundColor: lightColors.transaparentBackground },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
