import { groupInEnquiry, isAddressLabel } from '@/core/enquiry/enquiryFields';
import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { createRecordMerge, emptied } from '@/core/enquiry/overRecord';
import { without } from '@/core/values/without';
import { editedSteps } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepForms, fieldsOf } from '@/features/enquiry/wizard/enquiryStepForm';

type Fields = Partial<CreateEnquiryPayload>;

/** The enquiry from which the wizard was opened, as it goes back: with what was changed since, and nothing else. */
export function createStoredEnquiry({ progress }: EnquirySections, forms: EnquiryStepForms) {
  let initial: Fields = {};
  const merge = createRecordMerge(groupInEnquiry, isAddressLabel);

  return {
    /** What the wizard itself fills in is nobody's change, however late it comes. */
    onFilledIn(fields: Fields) {
      initial = { ...initial, ...fields };
    },

    /** Over the enquiry as it is stored by now: somebody else may have changed it. */
    changesOver: (stored: object) =>
      merge<Fields>({
        opened: progress.read().savedEnquiryDetails ?? {},
        stored,
        initial,
        // TODO the steps don't say yet what is hidden, and what is empty.
        current: {
          ...emptied(initial),
          ...without(fieldsOf(forms, editedSteps), (_, value) => value === undefined),
        },
      }),
  };
}
