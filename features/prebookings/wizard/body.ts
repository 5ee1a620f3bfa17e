import { type PickedFile } from '@/core/device/pickedFile';
import { joined } from '@/core/values/joined';
import { without } from '@/core/values/without';
import { newBody } from '@/features/prebookings/saving/newBody';
import { isVerification, type Told } from '@/features/prebookings/saving/saleChanges';
import { type PrebookingPrice } from '@/features/prebookings/sections/pricing/prebookingPrice';
import { type PrebookingSource } from '@/features/prebookings/source';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type PrebookingEntry } from './entry';
import { type StepForms } from './opening';
import { type AddressOf } from './stepForm';
import { type StepId } from './steps';

/** Before anything is uploaded, only the files of a record have addresses. */
const storedAddress: AddressOf = file => file?.storedAs;

/** What goes out of the wizard. */
export function createBody(
  { steps, isEdit }: PrebookingEntry,
  forms: StepForms,
  price: Pick<PrebookingPrice, 'isNew'>,
) {
  /** What the steps said when they were filled */
  const filled = new Map<StepId, PrebookingFields>();

  /** The steps' fields, later ones over earlier ones */
  const fieldsOf = (payload: (step: StepId) => PrebookingFields): PrebookingFields =>
    joined(steps.map(payload));

  const told = (addressOf: AddressOf): Told => ({
    filled: fieldsOf(step => filled.get(step) ?? {}),
    now: fieldsOf(step => forms[step].payload(addressOf)),
    makesPrice: !isEdit || price.isNew(),
    isNew: !isEdit,
  });

  return {
    onFilled(step: StepId) {
      filled.set(step, without(forms[step].payload(storedAddress), isVerification));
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

    told,

    generatePayload: (source: PrebookingSource, addressOf: AddressOf) => newBody(source, told(addressOf)),
  };
}
