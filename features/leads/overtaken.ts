import { leadChanges } from '@/core/screen/leadChanges';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';

const overtaken = 'overtaken';

/** Whether a change was refused because somebody else was faster. The same change can't succeed any more. */
export const isOvertaken = (result: ServiceResult) => result.error && result.data === overtaken;

/** Refuses to go over what somebody else has changed. Whoever shows the record learns of that now. */
export function refuseOvertaken(message: string) {
  leadChanges.change();
  return { error: true, message, data: overtaken } as const;
}

export const refuseOtherStatus = ({ lead_status = '' }: { lead_status?: string }) =>
  refuseOvertaken(`${t('preBookingDetails.errors.statusChanged')}: ${lead_status}`);
