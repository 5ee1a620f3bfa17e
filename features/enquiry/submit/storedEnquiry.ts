import { dependsOnChoice, groupInEnquiry, isAddressLabel } from '@/core/enquiry/enquiryFields';
import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { createRecordMerge, shown, type Written } from '@/core/enquiry/recordMerge';
import { editedSteps } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepForms, fieldsOf } from '@/features/enquiry/wizard/enquiryStepForm';

type Fields = Partial<CreateEnquiryPayload>;

/** The enquiry from which the wizard was opened, as it goes back: with what was changed since, and nothing else. */
export function createStoredEnquiry({ progress }: EnquirySections, forms: EnquiryStepForms) {
  let initial: Written<Fields> = {};
  const merge = createRecordMerge(groupInEnquiry, isAddressLabel, dependsOnChoice);

  return {
    /** What the wizard itself fills in is nobody's change, however late it comes. */
    onFilledIn(fields: Fields) {
      initial = { ...initial, ...shown(fields) };
    },

    /** Over the enquiry as it is stored by now: somebody else may have changed it. */
    changesOver: (stored: object) =>
      merge<Fields>({
        opened: progress.read().savedEnquiryDetails ?? {},
        stored,
        initial,
        current: shown(fieldsOf(forms, editedSteps)),
      }),
  };
}
