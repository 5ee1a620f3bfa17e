import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { overRecord } from '@/core/enquiry/overRecord';
import { editedSteps } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquiryStepForms, fieldsOf } from '@/features/enquiry/wizard/enquiryStepForm';

type Fields = Partial<CreateEnquiryPayload>;
type ChangedFields = Omit<EditEnquiryPayload, 'id'>;

/** The enquiry from which the wizard was opened, as it goes back: with what was changed since, and nothing else. */
export function createStoredEnquiry(forms: EnquiryStepForms) {
  /**
   * What the steps held once the wizard had filled them, and at each attempt to save it: when an answer was lost, nobody
   * knows which of them is stored.
   */
  let heldBefore: Fields[] = [{}];

  return {
    /** What the wizard itself fills in is nobody's change, however late it comes. */
    onFilledIn(fields: Fields) {
      heldBefore = heldBefore.map(held => ({ ...held, ...fields }));
    },

    /** Over the enquiry as it is stored by now: somebody else may have changed it. */
    editedFields(present: object): ChangedFields {
      const now = fieldsOf(forms, editedSteps);
      const fields = heldBefore.reduce<ChangedFields>(
        (changed, held) => ({ ...changed, ...overRecord({ ...present, ...changed }, held, now) }),
        {},
      );
      heldBefore = [...heldBefore, now];
      return fields;
    },
  };
}
