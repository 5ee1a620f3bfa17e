import { statusGuard } from '@/features/prebookings/saving/statusGuard';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { postChangePrebookingStatus, type PrebookingStatusChange } from '@/services/zep/prebookings';

/** Changes the status of the record in view, as long as it is still what is shown. */
export function statusChange(record: PrebookingRecord) {
  const whileUnchanged = statusGuard(record);
  return (change: PrebookingStatusChange) =>
    whileUnchanged(change.prebooking_status, () => postChangePrebookingStatus(change));
}
