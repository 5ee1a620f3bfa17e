import { memo } from 'react';
import { Modal } from 'react-native';
import { ConfirmationCard, type ConfirmationCardProps } from './ConfirmationCard';
import { ModalToast } from './ModalToast';
import { TransparentPressableWrapper } from './TransparentPressableWrapper';

type ConfirmationModalProps = Omit<ConfirmationCardProps, 'idPrefix'> & {
  isVisible: boolean;
  /** The hardware back key. */
  onClose?: () => void;
};

/** Asks before something happens. The caller hides it, whichever answer was given. */
export const ConfirmationModal = memo(function ConfirmationModal({
  isVisible,
  onClose,
  ...card
}: ConfirmationModalProps) {
  return (
    <Modal
      animationType="fade"
      onRequestClose={onClose}
      testID="confirmation-modal"
      transparent
      visible={isVisible}
    >
      <TransparentPressableWrapper testID="confirmation-modal-transparent-pressable-wrapper">
        <ConfirmationCard {...card} idPrefix="confirmation-modal" />
      </TransparentPressableWrapper>
      {isVisible && <ModalToast />}
    </Modal>
  );
});
