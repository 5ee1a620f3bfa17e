import { currentOutletId } from '@/core/people/people';
import { without } from '@/core/values/without';
import { refuseOvertaken } from '@/features/leads/overtaken';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { groupInSale, type PrebookingRecord } from '@/services/zep/prebookingRecord';
import { postEditPrebooking } from '@/services/zep/prebookings';
import { asNew } from './newBody';
import { createSaleMerge, isVerification, type ShownSale } from './saleMerge';
import { statusGuard } from './statusGuard';

/** What goes along though no form shows it */
type OwnFields = (present: PrebookingRecord) => object | false;

/**
 * Saves a booking, an invoice or a delivery, all of them states of one record, unless somebody else has changed the same.
 * With a new status, only over the record in the state in which the form was opened.
 */
export function createRecordSave(opened: StoredPrebooking, ownFields?: OwnFields) {
  const whileUnchanged = statusGuard(opened);
  const merge = createSaleMerge(opened);
  return (shown: ShownSale, status?: string): Promise<ServiceResult> =>
    whileUnchanged<ServiceResult>(status, async present => {
      const { fields, hasConflict, isSavedByOthers, send } = merge(present, status ? asNew(shown) : shown);
      // Nobody books or invoices another vehicle, or another price, than the form shows.
      const isOtherSale = !!status && isSavedByOthers(groupInSale('base_price'));
      if (hasConflict || isOtherSale) return refuseOvertaken(t('preBookingDetails.errors.changedMeanwhile'));
      return send(() =>
        postEditPrebooking({
          ...without(present, isVerification),
          ...ownFields?.(present),
          ...fields,
          id: opened._id,
          outlet_id: present.outlet_id ?? currentOutletId(),
          // The record may remember the status with which it was made.
          prebooking_status_id: status,
        }),
      );
    });
}
