import { type ReactNode } from 'react';
import { Keyboard, type ModalProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { keepTouch } from '@/widgets/theme/touchArea';
import { modalStyles } from './modalStyles';
import { ModalWindow } from './ModalWindow';

type CustomModalV2Props = {
  isVisible: boolean;
  onClose?: () => void;
  closeOnBackgroundClick?: boolean;
  /** Whether to leave out the white card, for children with their own background. */
  customBackground?: boolean;
  animationType?: ModalProps['animationType'];
  transparentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A dialog in its own window. Its state is reset each time it opens. */
export function CustomModalV2({
  isVisible,
  onClose,
  closeOnBackgroundClick = false,
  customBackground = false,
  animationType = 'fade',
  transparentContainerStyle,
  children,
}: CustomModalV2Props) {
  if (!isVisible) return null;

  // Also called after a tap on a plain part of the content, so such a tap closes the dialog like a tap beside the
  // content.
  function onBackgroundTap() {
    Keyboard.dismiss();
    if (closeOnBackgroundClick) onClose?.();
  }

  return (
    <ModalWindow animationType={animationType} testID="custom-modal" transparent>
      <View
        // Use a View here: a Pressable would also take the Enter key from the fields inside it.
        onResponderRelease={onBackgroundTap}
        onStartShouldSetResponder={keepTouch}
        style={[globalStyles.transparentContainer, transparentContainerStyle]}
        testID="custom-modal-close-button"
      >
        {customBackground ? children : <View style={modalStyles.card}>{children}</View>}
      </View>
    </ModalWindow>
  );
}
