import { t } from '@/i18n/i18n';
import { mayHaveWorked, type ServiceResult } from '@/services/serviceResult';
import {
  type EditPrebookingPayload,
  fetchPrebookingDetails,
  postEditPrebooking,
} from '@/services/zep/prebookings';
import { type StoredPrebooking } from './source';

/**
 * Saves the next state of a record, such as the booking of a pre-booking: the form's fields go over all that the record
 * holds by now. One whose status has changed since the form was opened stays as it is: it may have been cancelled.
 */
export function saveOverRecord({ _id: id, status }: StoredPrebooking) {
  const expected = [status];
  return async (fields: Partial<EditPrebookingPayload>): Promise<ServiceResult> => {
    const present = await fetchPrebookingDetails(id);
    if (present.error) return present;
    const record = present.data;
    if (!record || !expected.includes(record.status)) {
      return { error: true, message: t('preBooking.finalize.errors.changedMeanwhile') };
    }
    const contact = { Phone: record.phone, Email: record.email };
    const result = await postEditPrebooking({ ...record, ...contact, ...fields, id });
    if (mayHaveWorked(result)) expected.push(fields.prebooking_status_id);
    return result;
  };
}
