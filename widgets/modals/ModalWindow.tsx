import { Modal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { noteTap, TappedSpot } from '@/widgets/buttons/TappedSpot';
import { ModalToast } from './ModalToast';

/** A window over the whole app. Toasts and gestures of the screen beneath don't reach it: it has its own. */
export const ModalWindow = ({ children, visible = true, ...window }: ModalProps) => (
  <Modal {...window} visible={visible}>
    <GestureHandlerRootView onStartShouldSetResponderCapture={noteTap}>
      {children}
      {visible && <TappedSpot />}
      {visible && <ModalToast />}
    </GestureHandlerRootView>
  </Modal>
);
