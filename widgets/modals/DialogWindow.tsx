import { type ComponentProps } from 'react';
import { type ModalProps } from 'react-native';
import { ModalWindow } from './ModalWindow';
import { TransparentPressableWrapper } from './TransparentPressableWrapper';

type DialogWindowProps = Omit<ComponentProps<typeof TransparentPressableWrapper>, 'testID'> & {
  /**
   * Only needed for a dialog that keeps its state while it is hidden. Other dialogs are rendered only while they are
   * open.
   */
  isVisible?: boolean;
  /**
   * Called by the back key and, with `closeOnBackgroundClick`, after a tap beside the card. Without `onClose`, only a
   * button in the dialog can close it.
   */
  onClose?: () => void;
  animationType?: ModalProps['animationType'];
  testID?: string;
  backdropTestID?: string;
};

/**
 * The common base of the dialogs: a window over the whole app, with a card on a dimmed background, and toasts above the
 * card.
 */
export function DialogWindow({
  isVisible = true,
  onClose,
  animationType = 'fade',
  testID,
  backdropTestID,
  ...card
}: DialogWindowProps) {
  return (
    <ModalWindow
      animationType={animationType}
      onRequestClose={onClose}
      testID={testID}
      transparent
      visible={isVisible}
    >
      <TransparentPressableWrapper {...card} onClose={onClose} testID={backdropTestID} />
    </ModalWindow>
  );
}
