import { currentOutletId } from '@/core/people/people';
import { without } from '@/core/values/without';
import { type PrebookingSource } from '@/features/prebookings/source';
import { asPrebookingFields } from '@/services/zep/prebookingRecord';
import { type PrebookingPayload } from '@/services/zep/prebookings';
import { createSaleMerge, isVerification, type ShownSale } from './saleMerge';

/** Something new holds all that its form shows. Only what the form couldn't read stays as it is stored. */
export const asNew = ({ initial, current }: ShownSale): ShownSale => ({
  initial: without(initial, (_, value) => value !== null),
  current,
});

/** Something new, or a draft, which is replaced whole. */
export function newBody({ lead, record: draft }: PrebookingSource, shown: ShownSale): PrebookingPayload {
  const stored = without(asPrebookingFields(draft) ?? {}, isVerification);
  const { fields } = createSaleMerge(stored)(stored, asNew(shown));
  return {
    ...asPrebookingFields({ ...shown.current, ...stored, ...fields }),
    lead_id: draft?.lead_id ?? lead._id,
    outlet_id: draft?.outlet_id ?? currentOutletId(),
    ...(draft && { draft_id: draft._id }),
  };
}
