import { type PickedFile } from '@/core/device/pickedFile';
import { currentOutletId } from '@/core/people/people';
import { emptiedSince, namesHeldBy } from '@/core/values/heldFields';
import { joined } from '@/core/values/joined';
import { type PrebookingSource } from '@/features/prebookings/source';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type PrebookingEntry } from './entry';
import { type StepForms } from './opening';
import { type AddressOf } from './stepForm';
import { type StepId } from './steps';

/** Before anything is uploaded, only the files of a record have addresses. */
const storedAddress: AddressOf = file => file?.storedAs;

const fieldsOf = (forms: StepForms, steps: StepId[], addressOf: AddressOf): PrebookingFields =>
  joined(steps.map(step => forms[step].payload(addressOf)));

const isVerification = (name: string) => name.startsWith('verified_');

/** What goes out of the wizard. */
export function createBody({ steps, source: kind, isEdit }: PrebookingEntry, forms: StepForms) {
  /** The fields that a stored record has brought along */
  const heldBefore = new Set<string>();

  return {
    /** What is emptied from then on is taken back from the record. */
    onFilled(step: StepId) {
      if (kind === 'PREBOOKING' && steps.includes(step)) {
        const held = namesHeldBy(fieldsOf(forms, [step], storedAddress));
        held.filter(name => !isVerification(name)).forEach(name => heldBefore.add(name));
      }
    },

    /** Puts the steps' files into the storage, all at once. False when one is missing without which nothing may go out. */
    async storeFiles(isDraft: boolean): Promise<AddressOf | false> {
      const addresses = new Map<PickedFile, string>();
      const files = steps.flatMap(step => forms[step].files?.() ?? []);
      const mayGoOn = await Promise.all(
        files.map(async ({ file, upload, isNeeded }) => {
          const address = file.storedAs ?? (await upload(file));
          if (address) addresses.set(file, address);
          return !!address || !(isNeeded || isDraft);
        }),
      );
      return mayGoOn.every(Boolean) && (file => file?.storedAs ?? (file ? addresses.get(file) : undefined));
    },

    /** The steps' fields, later ones over earlier ones, and to which lead, outlet and record they belong. */
    generatePayload({ lead, record }: PrebookingSource, addressOf: AddressOf) {
      const fields = fieldsOf(forms, steps, addressOf);
      return {
        lead_id: record?.lead_id ?? lead._id,
        outlet_id: record?.outlet_id ?? currentOutletId(),
        ...(isEdit && { id: record?._id }),
        ...(kind === 'DRAFT' && { draft_id: record?._id }),
        ...fields,
        ...emptiedSince(heldBefore, fields),
      };
    },
  };
}
