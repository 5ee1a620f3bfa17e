import { useState } from 'react';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { t } from '@/i18n/i18n';
import { submissionOfAny } from '@/widgets/form/submission';
import { ConfirmationModal } from '@/widgets/modals/ConfirmationModal';
import { statusChange } from './changeStatus';
import { type DecisionProps } from './ConfirmBooking';

/**
 * Shared by all openings of the dialog, so that a new attempt removes the error message of a failed one. A single
 * opening can't do this, because the dialog closes before the request is sent.
 */
const once = submissionOfAny();

/** Asks for confirmation before a pre-booking is cancelled. */
export function CancelBooking({ prebookingDetails, onClose }: DecisionProps) {
  const [changeStatus] = useState(() => statusChange(prebookingDetails));

  async function cancel() {
    onClose();
    const result = await changeStatus(Config.CANCELLED_PREBOOKING_STATUS_ID);
    if (result.error) toast.error(result.message);
    else toast.success(t('common.info.prebookingCancelledSuccessfully'));
  }

  return (
    <ConfirmationModal
      cancelText={t('defineTargets.actions.cancel')}
      confirmText={t('defineTargets.actions.submit')}
      idPrefix="cancel-booking"
      isVisible
      message={t('common.headings.cancelPopup')}
      onCancelClick={onClose}
      onClose={onClose}
      onConfirmClick={() => void once(cancel)}
    />
  );
}
