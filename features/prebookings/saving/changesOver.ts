import { emptiedSince, namesHeldBy } from '@/core/values/heldFields';
import { without } from '@/core/values/without';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/** What a form says, in the record's words: when it was filled, and now */
type Told = { filled: PrebookingFields; now: PrebookingFields };

const byName = (fields: object) => new Map<string, unknown>(Object.entries(fields));
const isBlank = (value: unknown) => value === undefined || value === '';

/**
 * What a form writes over a stored record: what somebody has changed in it, and what followed from that. All else stays as
 * it is stored by now: what the form didn't show, couldn't read or words in its own way, and what others have changed
 * meanwhile. `isCompleted` when something new comes of the record, such as a booking: then the form adds what is lacking.
 */
export function changesOver(present: PrebookingFields, { filled, now }: Told, isCompleted: boolean) {
  const [stored, before] = [byName(present), byName(filled)];
  const isUntouched = (name: string, value: unknown) =>
    JSON.stringify(value) === JSON.stringify(before.get(name));
  const isAdded = (name: string, value: unknown) =>
    isCompleted && isBlank(stored.get(name)) && !isBlank(value);
  return {
    ...without(now, (name, value) => isUntouched(name, value) && !isAdded(name, value)),
    ...emptiedSince(namesHeldBy(filled), now),
  };
}
