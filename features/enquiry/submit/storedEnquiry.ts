import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { overRecord } from '@/core/enquiry/overRecord';
import { joined } from '@/core/values/joined';
import { without } from '@/core/values/without';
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
      const stored = new Map<string, unknown>(Object.entries(present));
      const isAsStored = (name: string, value: unknown) => value === stored.get(name);
      const over = heldBefore.map((held): ChangedFields => overRecord(present, held, now));
      heldBefore = [...heldBefore, now];
      // What differs from any of them is a change.
      return joined([...over, ...over.map(fields => without(fields, isAsStored))]);
    },
  };
}
