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
 * Returns the fields to save as a draft: the values of the form and, for steps that haven't been filled in from the
 * stored data yet, the stored data itself.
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
    ...(isWhole ? files : without(files, (_, url) => url === null)),
    ...origin(),
  };
}
