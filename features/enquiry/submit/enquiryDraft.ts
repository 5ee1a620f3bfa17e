import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { joined } from '@/core/values/joined';
import { without } from '@/core/values/without';
import { filledSteps } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type EnquiryStepForms, fieldsOf } from '@/features/enquiry/wizard/enquiryStepForm';
import { asEnquiryDraftFields } from '@/services/zep/enquiryDraftFields';
import { type StoredFiles } from './enquiryFiles';
import { origin } from './enquiryPayload';

/**
 * Returns the draft of an enquiry, with the fields that the form would create. Steps that haven't been filled in from
 * the stored data yet keep the stored data.
 */
export function enquiryDraft(
  { progress }: EnquirySections,
  forms: EnquiryStepForms,
  files: StoredFiles,
): Partial<CreateEnquiryPayload> {
  const { awaitingPrefill, savedEnquiryDetails, potentialLead } = progress.read();
  const steps = filledSteps.filter(step => !awaitingPrefill.includes(step));
  const isWhole = awaitingPrefill.length === 0;
  return {
    ...(!isWhole && asEnquiryDraftFields(savedEnquiryDetails ?? potentialLead)),
    ...fieldsOf(forms, steps),
    ...joined(steps.map(step => forms[step].draftPayload?.() ?? {})),
    ...(isWhole ? files : without(files, (_, address) => address === null)),
    ...origin(),
  };
}
