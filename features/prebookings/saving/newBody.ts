import { currentOutletId } from '@/core/people/people';
import { without } from '@/core/values/without';
import { type PrebookingSource } from '@/features/prebookings/source';
import { asPrebookingFields, type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type PrebookingPayload } from '@/services/zep/prebookings';

/** A code confirms the customer for one save. A record keeps the one before, a draft has none yet. */
export const isVerification = (name: string) => name.startsWith('verified_');

/**
 * Something new, or a draft. A draft is replaced whole, so what the form says goes over all that it held, shown or not.
 * `fieldsOver` gets that, and nothing where there is no draft.
 */
export function newBody(
  { lead, record: draft }: PrebookingSource,
  fieldsOver: (held?: PrebookingFields) => PrebookingFields,
): PrebookingPayload {
  if (!draft) return { lead_id: lead._id, outlet_id: currentOutletId(), ...fieldsOver() };
  const held = without(asPrebookingFields(draft) ?? {}, isVerification);
  return {
    ...without({ ...held, ...fieldsOver(held) }, (_, value) => value === null),
    lead_id: draft.lead_id ?? lead._id,
    outlet_id: draft.outlet_id ?? currentOutletId(),
    draft_id: draft._id,
  };
}
