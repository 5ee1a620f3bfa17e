import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { onBackInWindow } from '@/platform/backKey';
import { viewChanges, noteTap, DoubleTapGuard } from '@/widgets/buttons/DoubleTapGuard';
import { ModalToast } from './ModalToast';

type WindowProps = Omit<ModalProps, 'visible' | 'onRequestClose'> & {
  /** The back key. Without it the window stays. */
  onRequestClose?: () => void;
};

/**
 * A window over the whole app. Toasts and gestures of the screen beneath don't reach it: it has its own. It exists only
 * while it shows: of several, browsers show the newest on top.
 */
export const ModalWindow = ({ visible = true, ...window }: WindowProps & { visible?: boolean }) =>
  visible && <OpenWindow {...window} />;

function OpenWindow({ children, onRequestClose, ...window }: WindowProps) {
  // What lies beneath comes into view with its end.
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
