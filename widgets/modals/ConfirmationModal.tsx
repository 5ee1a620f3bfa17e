import { memo } from 'react';
import { ConfirmationCard, type ConfirmationCardProps } from './ConfirmationCard';
import { DialogWindow } from './DialogWindow';

type ConfirmationModalProps = Omit<ConfirmationCardProps, 'idPrefix'> & {
  isVisible: boolean;
  /** The hardware back key, and with `closeOnBackgroundClick` a tap beside the card. */
  onClose?: () => void;
  closeOnBackgroundClick?: boolean;
  idPrefix?: string;
};

/** Asks before something happens. The caller hides it, whichever answer was given. */
export const ConfirmationModal = memo(function ConfirmationModal({
  isVisible,
  onClose,
  closeOnBackgroundClick,
  idPrefix = 'confirmation-modal',
  ...card
}: ConfirmationModalProps) {
  return (
    <DialogWindow
      backdropTestID={`${idPrefix}-transparent-pressable-wrapper`}
      closeOnBackgroundClick={closeOnBackgroundClick}
      isVisible={isVisible}
      onClose={onClose}
      testID={idPrefix}
    >
      <ConfirmationCard {...card} idPrefix={idPrefix} />
    </DialogWindow>
  );
});
