import { memo } from 'react';
import { ConfirmationCard, type ConfirmationCardProps } from './ConfirmationCard';
import { DialogWindow } from './DialogWindow';

type ConfirmationModalProps = Omit<ConfirmationCardProps, 'idPrefix'> & {
  isVisible: boolean;
  /** Called by the back key and, with `closeOnBackgroundClick`, after a tap beside the card. */
  onClose?: () => void;
  closeOnBackgroundClick?: boolean;
  idPrefix?: string;
};

/** A dialog that asks the user to confirm something. The parent must hide the dialog after either answer. */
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
