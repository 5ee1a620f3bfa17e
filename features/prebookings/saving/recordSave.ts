import { currentOutletId } from '@/core/people/people';
import { without } from '@/core/values/without';
import { refuseOvertaken } from '@/features/leads/overtaken';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { t } from '@/i18n/i18n';
import { mayHaveWorked, type ServiceResult } from '@/services/serviceResult';
import { type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { postEditPrebooking } from '@/services/zep/prebookings';
import { createSaleChanges, isVerification, type Told } from './saleChanges';
import { statusGuard } from './statusGuard';

/** What goes along though no form shows it */
type OwnFields = (present: PrebookingRecord) => object | false;

/**
 * Saves a booking, an invoice or a delivery, all of them states of one record: what was changed goes over all that the
 * record holds by now, unless somebody else has changed the same. With a new status, only over the record in the state in
 * which the form was opened.
 */
export function createRecordSave(opened: StoredPrebooking, ownFields?: OwnFields) {
  const whileUnchanged = statusGuard(opened);
  const changesOver = createSaleChanges(opened);
  return (told: Told, status?: string): Promise<ServiceResult> =>
    whileUnchanged<ServiceResult>(status, async present => {
      const { fields, isOvertaken, onSent } = changesOver(present, told);
      if (isOvertaken) return refuseOvertaken(t('preBookingDetails.errors.changedMeanwhile'));
      const result = await postEditPrebooking({
        ...without(present, isVerification),
        ...ownFields?.(present),
        ...fields,
        id: opened._id,
        outlet_id: present.outlet_id ?? currentOutletId(),
        // The record may remember the status with which it was made.
        prebooking_status_id: status,
      });
      if (mayHaveWorked(result)) onSent();
      return result;
    });
}
