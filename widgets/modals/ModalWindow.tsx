import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { onBackInWindow } from '@/platform/backKey';
import { viewChanges, noteTap, DoubleTapGuard } from '@/widgets/buttons/DoubleTapGuard';
import { ModalToast } from './ModalToast';

type WindowProps = Omit<ModalProps, 'visible' | 'onRequestClose'> & {
  /** Called by the back key. Without it, the window stays open. */
  onRequestClose?: () => void;
};

/**
 * A window over the whole app. It has its own toasts and gestures, because those of the screen beneath don't reach it.
 * It is mounted only while it is visible, because browsers show the newest of several windows on top.
 */
export const ModalWindow = ({ visible = true, ...window }: WindowProps & { visible?: boolean }) =>
  visible && <OpenWindow {...window} />;

function OpenWindow({ children, onRequestClose, ...window }: WindowProps) {
  // Closing the window reveals the content beneath it, which counts as new.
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
