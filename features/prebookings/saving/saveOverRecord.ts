import { type StoredPrebooking } from '@/features/prebookings/source';
import { type ServiceResult } from '@/services/serviceResult';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { type EditPrebookingPayload, postEditPrebooking } from '@/services/zep/prebookings';
import { statusGuard } from './statusGuard';

type Fields = Omit<Partial<EditPrebookingPayload>, 'id' | 'prebooking_status_id'>;

/**
 * Saves a booking, an invoice or a delivery, all of them states of one record: what the form says goes over all that the
 * record holds by now. With a new status, only over the record in the state in which the form was opened.
 */
export function saveOverRecord(opened: StoredPrebooking) {
  const whileUnchanged = statusGuard(opened);
  return (fieldsOver: (present: PrebookingRecord) => Fields, status?: string): Promise<ServiceResult> =>
    whileUnchanged<ServiceResult>(status, present =>
      postEditPrebooking({
        ...present,
        ...fieldsOver(present),
        id: opened._id,
        // The record may remember the status with which it was made.
        prebooking_status_id: status,
      }),
    );
}
