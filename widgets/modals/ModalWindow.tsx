import { Modal, type ModalProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SecondTapGuard } from '@/widgets/buttons/SecondTapGuard';
import { noteTap, TappedSpot } from '@/widgets/buttons/TappedSpot';
import { useFollowsAnother } from './DialogSequence';
import { ModalToast } from './ModalToast';

/** A window over the whole app. Toasts and gestures of the screen beneath don't reach it: it has its own. */
export function ModalWindow({ children, visible = true, ...window }: ModalProps) {
  const isFollowing = useFollowsAnother(visible);
  return (
    <Modal {...window} visible={visible}>
      <GestureHandlerRootView onStartShouldSetResponderCapture={noteTap}>
        <SecondTapGuard isOn={isFollowing} shown={visible}>
          {children}
        </SecondTapGuard>
        {visible && <TappedSpot />}
        {visible && <ModalToast />}
      </GestureHandlerRootView>
    </Modal>
  );
}
