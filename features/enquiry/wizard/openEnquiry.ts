import { type VehicleFields } from '@/core/enquiry/enquiryFields';
import { goBack } from '@/core/screen/goBack';
import { type FilledStep } from '@/features/enquiry/submit/enquiryPayload';
import { withVehicleNames } from '@/features/enquiry/vehicle/vehicleNames';
import { type createEnquiryWizard } from './createEnquiryWizard';
import { EnquiryStep } from './enquiryProgress';
import { fetchStored } from './fetchStored';

type Wizard = ReturnType<typeof createEnquiryWizard>;

/** Loads what the steps offer, and takes over what a stored enquiry, a draft or a potential lead brings along. */
export async function openEnquiry(wizard: Wizard) {
  const { progress, otpInformation, mode, leave } = wizard;
  const personalLists = wizard.personalLists.ask();
  const vehicleLists = wizard.vehicleLists.ask();
  const followupLists = wizard.followupLists.ask();

  const { potentialLead } = progress.read();
  if (mode === 'NEW' && !potentialLead) return;
  const savedEnquiryDetails = potentialLead ? null : await fetchStored(wizard);
  const record = potentialLead ?? savedEnquiryDetails;
  if (!record) return leave(goBack);
  progress.change({ savedEnquiryDetails });
  if (mode === 'EDIT') {
    // Whoever stored it knew the customer. A change of their data takes it back.
    const value = { isEmailVerified: true, isMobileVerified: true };
    otpInformation.change({ type: 'PRE_FILL_DATA', value });
  }

  /** Fills a step as soon as its lists are there, and lets the user at it. */
  async function prefill(step: FilledStep, lists: Promise<void>, fill: () => void | Promise<void>) {
    await lists;
    await fill();
    wizard.onPrefilled(step);
    const awaitingPrefill = progress.read().awaitingPrefill.filter(each => each !== step);
    progress.change({ awaitingPrefill });
  }

  await Promise.all([
    prefill(EnquiryStep.PERSONAL, personalLists, () => wizard.preFillPersonalInformation(record)),
    prefill(EnquiryStep.VEHICLE, vehicleLists, async () => {
      wizard.preFillVehicleInformation(await withVehicleNames<VehicleFields>(record));
      if (savedEnquiryDetails) wizard.preFillConfiguration(savedEnquiryDetails);
    }),
    ...(savedEnquiryDetails && mode === 'DRAFT'
      ? [
          prefill(EnquiryStep.FOLLOWUP, followupLists, () =>
            wizard.preFillFollowupInformation(savedEnquiryDetails),
          ),
          // The customer's source decides whether there is consent.
          prefill(EnquiryStep.CONSENT, personalLists, () =>
            wizard.preFillConsentInformation(savedEnquiryDetails),
          ),
        ]
      : []),
  ]);
}
