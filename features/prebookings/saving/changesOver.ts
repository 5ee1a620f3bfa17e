import { overRecord } from '@/core/enquiry/overRecord';
import { without } from '@/core/values/without';
import { type PrebookingAddress, type PrebookingFields } from '@/services/zep/prebookingRecord';

/** What a form says, in the record's words: when it was filled, and now */
type Told = { filled: PrebookingFields; now: PrebookingFields };

/** The list of addresses is replaced whole, so each goes out with all that is stored of it. */
function addressesOver(present: PrebookingFields, { filled, now }: Told): PrebookingAddress[] {
  const entry = (at: number, stored: PrebookingAddress = {}): PrebookingAddress => {
    const address = { ...stored, ...overRecord(stored, filled.address?.[at] ?? {}, now.address?.[at] ?? {}) };
    return without(address, (_, value) => value === null || value === undefined);
  };
  const billing = entry(0, present.address?.[0]);
  // Not every form asks for it.
  if (now.isSameAsBillingAddress ?? present.isSameAsBillingAddress) return [billing, billing];
  // Of a copy of the bill's address, nothing stays.
  const isCopy = present.isSameAsBillingAddress && now.address?.[1];
  return [billing, isCopy || entry(1, present.address?.[1])];
}

/**
 * What a form writes over a stored sale: what somebody has changed in it, and what followed from that. All else stays as it
 * is stored by now: what the form didn't show, couldn't read or words in its own way, and what others have changed
 * meanwhile. `isCompleted` when something new comes of the record, such as a booking: then the form adds what is lacking.
 */
export function changesOver(present: PrebookingFields, told: Told, isCompleted: boolean) {
  const { filled, now } = told;
  const stored = new Map<string, unknown>(Object.entries(present));
  const isBlank = (value: unknown) => value === undefined || value === '';
  const isKnown = (name: string, value: unknown) => isBlank(value) || !isBlank(stored.get(name));
  const isMoved = JSON.stringify(filled.address) !== JSON.stringify(now.address);
  return {
    ...overRecord(present, filled, now),
    ...(isCompleted && without(now, isKnown)),
    ...(isMoved && now.address && { address: addressesOver(present, told) }),
  };
}
