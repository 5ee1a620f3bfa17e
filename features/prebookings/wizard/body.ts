import { type PickedFile } from '@/core/device/pickedFile';
import { joined } from '@/core/values/joined';
import { without, withoutMissing } from '@/core/values/without';
import { newBody } from '@/features/prebookings/saving/newBody';
import { type ShownSale } from '@/features/prebookings/saving/saleMerge';
import { type PrebookingSource } from '@/features/prebookings/source';
import { priceFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { type StepForms } from './opening';
import { type PrebookingSections } from './prebookingSections';
import { type UrlOf } from './stepForm';
import { type StepId } from './steps';

/** Returns the URL of a file from the stored record. New files have no URL until the form is sent. */
const storedUrl: UrlOf = file => file?.storedAs;

/** Creates the functions that upload the wizard's files and collect its fields for the request. */
export function createBody({ entry, pricingDetails }: PrebookingSections, forms: StepForms) {
  const { steps } = entry;

  /** The fields of each step, as they were right after the step was filled */
  const initial = new Map<StepId, WrittenPrebooking>();

  /** Joins the fields of all steps. If two steps have the same field, the later step's value is used. */
  const fieldsOf = (payload: (step: StepId) => WrittenPrebooking): WrittenPrebooking =>
    joined(steps.map(step => withoutMissing(payload(step))));

  const shown = (urlOf: UrlOf): ShownSale => ({
    initial: fieldsOf(step => initial.get(step) ?? {}),
    current: fieldsOf(step => forms[step].payload(urlOf)),
  });

  return {
    onFilled(step: StepId) {
      const fields = forms[step].payload(storedUrl);
      // A price that isn't agreed may still be loading. Leave it out of the initial values, so that it is compared with
      // the record's price when the form is sent.
      const isAgreed = pricingDetails.read().priceState === 'AGREED';
      initial.set(step, isAgreed ? fields : without(fields, field => field in priceFields));
    },

    /**
     * Uploads the files of all steps at the same time. Returns false if a file that the form needs couldn't be
     * uploaded.
     */
    async storeFiles(): Promise<UrlOf | false> {
      const urls = new Map<PickedFile, string>();
      const files = steps.flatMap(step => forms[step].files?.() ?? []);
      const mayGoOn = await Promise.all(
        files.map(async ({ file, upload, isNeeded }) => {
          const url = file.storedAs ?? (await upload(file));
          if (url) urls.set(file, url);
          return !!url || !isNeeded;
        }),
      );
      return mayGoOn.every(Boolean) && (file => file?.storedAs ?? (file ? urls.get(file) : undefined));
    },

    shown,

    generatePayload: (source: PrebookingSource, urlOf: UrlOf) => newBody(source, shown(urlOf)),
  };
}
