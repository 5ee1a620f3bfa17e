import { type PickedFile } from '@/core/device/pickedFile';
import { joined } from '@/core/values/joined';
import { without } from '@/core/values/without';
import { newBody } from '@/features/prebookings/saving/newBody';
import { type ShownSale } from '@/features/prebookings/saving/saleMerge';
import { type PrebookingSource } from '@/features/prebookings/source';
import { priceFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type StepForms } from './opening';
import { type PrebookingSections } from './prebookingSections';
import { type AddressOf } from './stepForm';
import { type StepId } from './steps';

/** Before anything is uploaded, only the files of a record have addresses. */
const storedAddress: AddressOf = file => file?.storedAs;

/** What goes out of the wizard. */
export function createBody({ entry, pricingDetails }: PrebookingSections, forms: StepForms) {
  const { steps } = entry;

  /** What the steps showed when they were filled */
  const initial = new Map<StepId, WrittenPrebooking>();

  /** What the steps show, later ones over earlier ones */
  const fieldsOf = (payload: (step: StepId) => WrittenPrebooking): WrittenPrebooking =>
    joined(steps.map(step => without(payload(step), (_, value) => value === undefined)));

  const shown = (addressOf: AddressOf): ShownSale => ({
    initial: fieldsOf(step => initial.get(step) ?? {}),
    current: fieldsOf(step => forms[step].payload(addressOf)),
  });

  return {
    onFilled(step: StepId) {
      const fields = forms[step].payload(storedAddress);
      // A price that isn't agreed may come later, and is compared with that of the record.
      const isAgreed = pricingDetails.read().priceState === 'AGREED';
      initial.set(step, isAgreed ? fields : without(fields, field => field in priceFields));
    },

    /** Puts the steps' files into the storage, all at once. False when one is missing without which nothing may go out. */
    async storeFiles(): Promise<AddressOf | false> {
      const addresses = new Map<PickedFile, string>();
      const files = steps.flatMap(step => forms[step].files?.() ?? []);
      const mayGoOn = await Promise.all(
        files.map(async ({ file, upload, isNeeded }) => {
          const address = file.storedAs ?? (await upload(file));
          if (address) addresses.set(file, address);
          return !!address || !isNeeded;
        }),
      );
      return mayGoOn.every(Boolean) && (file => file?.storedAs ?? (file ? addresses.get(file) : undefined));
    },

    shown,

    generatePayload: (source: PrebookingSource, addressOf: AddressOf) => newBody(source, shown(addressOf)),
  };
}
