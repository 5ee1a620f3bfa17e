import { currentOutletId } from '@/core/people/people';
import { without } from '@/core/values/without';
import { type PrebookingSource } from '@/features/prebookings/source';
import { asPrebookingFields } from '@/services/zep/prebookingRecord';
import { type PrebookingPayload } from '@/services/zep/prebookings';
import { createSaleMerge, isVerification, type ShownSale } from './saleMerge';

/**
 * Returns the request's body for a new pre-booking or a draft. It includes stored data that the form doesn't show,
 * because saving a draft replaces everything that was stored in it.
 */
export function newBody({ lead, record: draft }: PrebookingSource, shown: ShownSale): PrebookingPayload {
  const stored = without(asPrebookingFields(draft) ?? {}, isVerification);
  const { fields } = createSaleMerge(stored)(stored, shown, true);
  return {
    ...asPrebookingFields({ ...shown.current, ...stored, ...fields }),
    lead_id: draft?.lead_id ?? lead._id,
    outlet_id: draft?.outlet_id ?? currentOutletId(),
    ...(draft && { draft_id: draft._id }),
  };
}
