import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { Config } from '@/core/settings/config';
import { refuseOtherStatus } from '@/features/leads/overtaken';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';

type Status = string | undefined;
const prebookings: Status[] = [Config.PREBOOKED_ID, Config.PREBOOKING_CONFIRMED_ID];
const ended: Status[] = [Config.PREBOOKING_CANCELLED_ID, Config.EXPIRED_PREBOOKING_ID];

/** A sale can still be corrected when it has gone on, but a pre-booking can't once it is a booking. */
const mayBeCorrected = (opened: Status, present: Status) =>
  !ended.includes(present) && prebookings.includes(opened) === prebookings.includes(present);

/**
 * Changes a record that the user has in view, with its status or without, unless somebody else has changed the status
 * meanwhile: a cancelled booking would come back to life, an invoiced one be cancelled. `send` gets the record as it is
 * now. An attempt that got no answer may have worked, so the next one may find the wanted status.
 */
export function statusGuard({ _id: id, status }: Pick<PrebookingRecord, '_id' | 'status'>) {
  const unanswered = createUnansweredRequests<Status>();
  return async <Result extends ServiceResult>(
    wanted: Status,
    send: (present: PrebookingRecord) => Promise<Result>,
  ): Promise<Result | ServiceResult<PrebookingRecord>> => {
    const present = await fetchPrebookingDetails(id);
    if (present.error) return present;
    const record = present.data;
    if (!record) return { error: true, message: t('enquiryDetails.error.notFound') };
    const isExpected = [status, ...unanswered.read()].includes(record.status);
    return isExpected || (!wanted && mayBeCorrected(status, record.status))
      ? unanswered.send(wanted, () => send(record))
      : refuseOtherStatus(record);
  };
}
