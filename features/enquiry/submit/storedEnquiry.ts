import { placeInEnquiry } from '@/core/enquiry/enquiryFields';
import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { createOverRecord } from '@/core/enquiry/overRecord';
import { joined } from '@/core/values/joined';
import { without } from '@/core/values/without';
import { editedSteps, filledSteps, type FilledStep } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepForms, fieldsOf, filesOf } from '@/features/enquiry/wizard/enquiryStepForm';
import { addressesOf, type StoredFiles } from './enquiryFiles';

type Fields = Partial<CreateEnquiryPayload>;
type ChangedFields = Omit<EditEnquiryPayload, 'id'>;

const draftFieldsOf = (forms: EnquiryStepForms, steps: FilledStep[], files: StoredFiles): Fields => ({
  ...fieldsOf(forms, steps),
  ...joined(steps.map(step => forms[step].draftPayload?.() ?? {})),
  ...files,
});

/** What a record says of itself */
const ownNames = ['_id', 'lead_id', 'potential_enquiry_id', 'submitted_on'];

/** The record from which the wizard was opened, as it goes back: with what was changed since, and nothing else. */
export function createStoredEnquiry({ mode, progress }: EnquirySections, forms: EnquiryStepForms) {
  /** What the steps held once it had filled them */
  let filled: Fields = {};
  const over = createOverRecord(placeInEnquiry, () => progress.read().savedEnquiryDetails ?? {});

  return {
    onPrefilled(step: FilledStep) {
      const held =
        mode === 'EDIT' ? fieldsOf(forms, [step]) : draftFieldsOf(forms, [step], addressesOf(filesOf(forms)));
      filled = { ...filled, ...held };
    },

    /** Over the enquiry as it is stored by now: somebody else may have changed it. */
    editOver: (present: object) => over(present, { filled, now: fieldsOf(forms, editedSteps) }),

    /** What still waits for its prefill goes out as it is stored. */
    draftFields(files: StoredFiles): ChangedFields {
      const { awaitingPrefill, savedEnquiryDetails, potentialLead } = progress.read();
      const stored = {
        ...(savedEnquiryDetails ?? potentialLead),
        email_reminder_date: savedEnquiryDetails?.email_reminder_date?.[0],
      };
      const steps = filledSteps.filter(step => !awaitingPrefill.includes(step));
      return {
        ...without(stored, name => ownNames.includes(name)),
        ...over(stored, { filled, now: draftFieldsOf(forms, steps, files) }).fields,
      };
    },
  };
}
