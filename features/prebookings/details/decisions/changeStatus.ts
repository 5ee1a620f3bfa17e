import { statusGuard } from '@/features/prebookings/saving/statusGuard';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { postChangePrebookingStatus, type PrebookingStatusChange } from '@/services/zep/prebookings';

/**
 * Returns a function that changes the status of the displayed record. If somebody else has changed the status in the
 * meantime, the function returns an error. `fieldsOver` receives the record as it is stored now, and returns further
 * fields to send.
 */
export function statusChange(record: PrebookingRecord) {
  const whileUnchanged = statusGuard(record);
  return (status: string, fieldsOver?: (present: PrebookingRecord) => Partial<PrebookingStatusChange>) =>
    whileUnchanged(status, present =>
      postChangePrebookingStatus({ ...fieldsOver?.(present), id: record._id, prebooking_status: status }),
    );
}
