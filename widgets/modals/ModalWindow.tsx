import { useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { comings, noteTap, TappedSpot } from '@/widgets/buttons/TappedSpot';
import { ModalToast } from './ModalToast';

/** A window over the whole app. Toasts and gestures of the screen beneath don't reach it: it has its own. */
export function ModalWindow({ children, visible = true, ...window }: ModalProps) {
  // What lies beneath comes into view with its end.
  useEffect(() => (visible ? () => comings.change() : undefined), [visible]);
  return (
    <Modal {...window} visible={visible}>
      <GestureHandlerRootView onStartShouldSetResponderCapture={noteTap}>
        {children}
        {visible && <TappedSpot />}
        {visible && <ModalToast />}
      </GestureHandlerRootView>
    </Modal>
  );
}
