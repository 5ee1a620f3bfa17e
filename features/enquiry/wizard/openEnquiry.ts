import { goBack } from '@/core/screen/goBack';
import { toast } from '@/core/screen/toast';
import { refusalOf } from '@/features/leads/allowedActions';
import { type EnquiryWizard } from './createEnquiryWizard';
import { EnquiryStep, filledSteps, type FilledStep } from './enquiryProgress';
import { fetchStored } from './fetchStored';

/** Loads what the steps offer, and takes over what a stored enquiry, a draft or a potential lead brings along. */
export async function openEnquiry(wizard: EnquiryWizard) {
  const { progress, forms, otpInformation, mode, leave } = wizard;
  const lists = new Map(filledSteps.map(step => [step, forms[step].lists?.ask()]));

  const { potentialLead, awaitingPrefill } = progress.read();
  if (mode === 'NEW' && !potentialLead) return;
  const savedEnquiryDetails = potentialLead ? null : await fetchStored(wizard);
  const record = potentialLead ?? savedEnquiryDetails;
  if (!record) return leave(goBack);
  const refusal =
    mode === 'EDIT' && savedEnquiryDetails ? refusalOf('UPDATE_ENQUIRY', savedEnquiryDetails) : undefined;
  if (refusal) {
    toast.error(refusal);
    return leave(goBack);
  }
  progress.change({ savedEnquiryDetails });
  if (mode === 'EDIT') {
    // Whoever stored it knew the customer. A change of their data takes it back.
    const value = { isEmailVerified: true, isMobileVerified: true };
    otpInformation.write(value);
  }

  /** Fills a step as soon as its lists are there, and lets the user at it. */
  const fill = async (step: FilledStep) => {
    await lists.get(step);
    await forms[step].prefill(record, wizard.onFilledIn);
    wizard.onFilledIn(forms[step].payload());
    progress.change({ awaitingPrefill: progress.read().awaitingPrefill.filter(each => each !== step) });
  };

  // The customer comes first: their source decides whether there is consent.
  await fill(EnquiryStep.PERSONAL);
  await Promise.all(awaitingPrefill.filter(step => step !== EnquiryStep.PERSONAL).map(fill));
}
