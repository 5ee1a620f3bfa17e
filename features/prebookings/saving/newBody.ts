import { currentOutletId } from '@/core/people/people';
import { without } from '@/core/values/without';
import { type PrebookingSource } from '@/features/prebookings/source';
import { asPrebookingFields } from '@/services/zep/prebookingRecord';
import { type PrebookingPayload } from '@/services/zep/prebookings';
import { createSaleChanges, isVerification, type Told } from './saleChanges';

/** Something new, or a draft. A draft is replaced whole, so what the form says goes over all that it held, shown or not. */
export function newBody({ lead, record: draft }: PrebookingSource, told: Told): PrebookingPayload {
  if (!draft) return { lead_id: lead._id, outlet_id: currentOutletId(), ...told.now };
  const held = without(asPrebookingFields(draft) ?? {}, isVerification);
  const { fields } = createSaleChanges(held)(held, told);
  return {
    ...asPrebookingFields({ ...held, ...fields }),
    lead_id: draft.lead_id ?? lead._id,
    outlet_id: draft.outlet_id ?? currentOutletId(),
    draft_id: draft._id,
  };
}
