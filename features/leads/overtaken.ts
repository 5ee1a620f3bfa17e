import { leadChanges } from '@/core/screen/leadChanges';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';

const overtaken = 'overtaken';

/**
 * Tells whether a change was refused because somebody else has changed the record first. Repeating the change can't
 * succeed.
 */
export const isOvertaken = (result: ServiceResult) => result.error && result.data === overtaken;

/**
 * Returns the error for a change that would overwrite somebody else's change. Also tells the open screens that the
 * record has changed.
 */
export function refuseOvertaken(message: string) {
  leadChanges.change();
  return { error: true, message, data: overtaken } as const;
}

export const refuseChangedMeanwhile = () => refuseOvertaken(t('preBookingDetails.errors.changedMeanwhile'));

export const refuseOtherStatus = ({ lead_status = '' }: { lead_status?: string }) =>
  refuseOvertaken(`${t('preBookingDetails.errors.statusChanged')}: ${lead_status}`);
