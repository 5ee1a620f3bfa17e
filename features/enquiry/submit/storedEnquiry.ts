import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { overRecord } from '@/core/enquiry/overRecord';
import { editedSteps, type FilledStep } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquiryStepForms, fieldsOf } from '@/features/enquiry/wizard/enquiryStepForm';

type Fields = Partial<CreateEnquiryPayload>;
type ChangedFields = Omit<EditEnquiryPayload, 'id'>;

/** The enquiry from which the wizard was opened, as it goes back: with what was changed since, and nothing else. */
export function createStoredEnquiry(forms: EnquiryStepForms) {
  /** What the steps held once it had filled them */
  let opened: Fields = {};
  /** What they held at each attempt to save it: an answer that was lost doesn't tell what is stored now. */
  const sent: Fields[] = [];

  return {
    onPrefilled(step: FilledStep) {
      opened = { ...opened, ...fieldsOf(forms, [step]) };
    },

    /** Over the enquiry as it is stored by now: somebody else may have changed it. */
    editedFields(present: object): ChangedFields {
      const now = fieldsOf(forms, editedSteps);
      const fields = [opened, ...sent].reduce<ChangedFields>(
        (changed, held) => ({ ...changed, ...overRecord({ ...present, ...changed }, held, now) }),
        {},
      );
      sent.push(now);
      return fields;
    },
  };
}
