import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { onBackInWindow } from '@/platform/backKey';
import { viewChanges, noteTap, DoubleTapGuard } from '@/widgets/buttons/DoubleTapGuard';
import { ModalToast } from './ModalToast';

type WindowProps = Omit<ModalProps, 'visible' | 'onRequestClose'> & {
  /** Called by the back key. Without this function, the back key doesn't close the window. */
  onRequestClose?: () => void;
};

/**
 * A window over the whole app, for dialogs. It has its own toasts and gestures, because those of the screen beneath
 * don't reach it. It is mounted anew each time it opens, because browsers put the most recently mounted window on top.
 */
export const ModalWindow = ({ visible = true, ...window }: WindowProps & { visible?: boolean }) =>
  visible && <OpenWindow {...window} />;

function OpenWindow({ children, onRequestClose, ...window }: WindowProps) {
  // Closing the window reveals the content beneath it. Report this as new content, so that a second quick tap presses
  // nothing there.
  useEffect(() => () => viewChanges.change(), []);
  const close = useEffectEvent(() => onRequestClose?.());
  useEffect(() => onBackInWindow(() => close()), []);
  return (
    <Modal {...window} onRequestClose={onRequestClose}>
      <GestureHandlerRootView onStartShouldSetResponderCapture={noteTap}>
        {children}
        <DoubleTapGuard />
        <ModalToast />
      </GestureHandlerRootView>
    </Modal>
  );
}
