import { groupInEnquiry, isAddressLabel } from '@/core/enquiry/enquiryFields';
import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { createRecordMerge, withNulls, type Written } from '@/core/enquiry/recordMerge';
import { editedSteps } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepForms, fieldsOf } from '@/features/enquiry/wizard/enquiryStepForm';

type Fields = Partial<CreateEnquiryPayload>;

/** Finds out which fields of a stored enquiry the user has changed, so that only these fields are saved. */
export function createStoredEnquiry({ progress }: EnquirySections, forms: EnquiryStepForms) {
  let initial: Written<Fields> = {};
  const merge = createRecordMerge(groupInEnquiry, isAddressLabel);

  return {
    /**
     * Remembers the values that the wizard itself fills in, so that they don't count as changes by the user. Some of
     * them arrive late, such as places that are looked up by postal code.
     */
    onFilledIn(fields: Fields) {
      initial = { ...initial, ...withNulls(fields) };
    },

    /**
     * Merges the user's changes into the currently stored enquiry, because somebody else may have changed it meanwhile.
     */
    changesOver: (stored: object) =>
      merge<Fields>({
        opened: progress.read().savedEnquiryDetails ?? {},
        stored,
        initial,
        current: withNulls(fieldsOf(forms, editedSteps)),
      }),
  };
}
