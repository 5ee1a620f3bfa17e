import { createCustomerConfigurations } from '@/features/enquiry/configurations/customerConfigurations';
import { createConsentForm } from '@/features/enquiry/consent/consentForm';
import { createVerification } from '@/features/enquiry/consent/verification';
import { createDuplicateCheck } from '@/features/enquiry/duplicates/duplicateCheck';
import { createExistingEnquiry } from '@/features/enquiry/duplicates/existingEnquiry';
import { createFollowupForm } from '@/features/enquiry/followup/followupForm';
import { createPersonalForm } from '@/features/enquiry/personal/personalForm';
import { createEnquirySubmission } from '@/features/enquiry/submit/enquirySubmission';
import { createVehicleForm } from '@/features/enquiry/vehicle/vehicleForm';
import { Step } from './progress';
import { createSections, type EnquiryRouteParams } from './sections';
import { createStepper } from './stepper';

/** One enquiry: its sections, and what fields and buttons do with them. */
export function createWizard(route: EnquiryRouteParams, leave: (way: () => void) => void) {
  const sections = createSections(route);
  const personalForm = createPersonalForm(sections);
  const vehicleForm = createVehicleForm(sections);
  const followupForm = createFollowupForm(sections);
  const stepper = createStepper(sections, {
    [Step.PERSONAL]: personalForm.personalLists,
    [Step.VEHICLE]: vehicleForm.vehicleLists,
    [Step.FOLLOWUP]: followupForm.followupLists,
  });
  const configurations = createCustomerConfigurations(sections);
  const duplicateCheck = createDuplicateCheck(sections, configurations);
  return {
    leave,
    ...sections,
    ...stepper,
    ...personalForm,
    ...vehicleForm,
    ...followupForm,
    ...createConsentForm(sections),
    ...createVerification(sections),
    ...configurations,
    ...duplicateCheck,
    ...createExistingEnquiry(sections, {
      leave,
      ...stepper,
      ...personalForm,
      ...vehicleForm,
      ...followupForm,
    }),
    ...createEnquirySubmission(sections, { leave, ...duplicateCheck }),
  };
}
