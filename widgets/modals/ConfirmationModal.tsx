import { memo } from 'react';
import { ConfirmationCard, type ConfirmationCardProps } from './ConfirmationCard';
import { DialogWindow } from './DialogWindow';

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
    <DialogWindow
      backdropTestID="confirmation-modal-transparent-pressable-wrapper"
      isVisible={isVisible}
      onClose={onClose}
      testID="confirmation-modal"
    >
      <ConfirmationCard {...card} idPrefix="confirmation-modal" />
    </DialogWindow>
  );
});
