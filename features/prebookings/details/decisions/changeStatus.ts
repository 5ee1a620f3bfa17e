import { statusGuard } from '@/features/prebookings/saving/statusGuard';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { postChangePrebookingStatus, type PrebookingStatusChange } from '@/services/zep/prebookings';

/**
 * Changes the status of the record in view, as long as it is still what is shown. `fieldsOver` gets the record as it is
 * stored by now.
 */
export function statusChange(record: PrebookingRecord) {
  const whileUnchanged = statusGuard(record);
  return (status: string, fieldsOver?: (present: PrebookingRecord) => Partial<PrebookingStatusChange>) =>
    whileUnchanged(status, present =>
      postChangePrebookingStatus({ ...fieldsOver?.(present), id: record._id, prebooking_status: status }),
    );
}
