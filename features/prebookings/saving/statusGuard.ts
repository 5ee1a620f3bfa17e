import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { Config } from '@/core/settings/config';
import { refuseOtherStatus } from '@/features/leads/overtaken';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';

/**
 * Changes a record that the user has in view, with its status or without, unless somebody else has changed the status
 * meanwhile: a cancelled booking would come back to life, an invoiced one be cancelled. `send` gets the record as it is
 * now. An attempt that got no answer may have worked, so the next one may find the wanted status.
 */
export function statusGuard({ _id: id, status }: Pick<PrebookingRecord, '_id' | 'status'>) {
  const unanswered = createUnansweredRequests<string | undefined>();
  return async <Result extends ServiceResult>(
    wanted: string | undefined,
    send: (present: PrebookingRecord) => Promise<Result>,
  ): Promise<Result | ServiceResult<PrebookingRecord>> => {
    const present = await fetchPrebookingDetails(id);
    if (present.error) return present;
    const record = present.data;
    if (!record) return { error: true, message: t('enquiryDetails.error.notFound') };
    // Once confirmed, a pre-booking can still be corrected.
    const isConfirmed = status === Config.PREBOOKED_ID && record.status === Config.PREBOOKING_CONFIRMED_ID;
    const isExpected = [status, ...unanswered.read()].includes(record.status) || (!wanted && isConfirmed);
    return isExpected ? unanswered.send(wanted, () => send(record)) : refuseOtherStatus(record);
  };
}
