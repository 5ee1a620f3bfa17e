import { createCustomerConfigurations } from '@/features/enquiry/configurations/customerConfigurations';
import { createConsentStep } from '@/features/enquiry/consent/consentStep';
import { createVerification } from '@/features/enquiry/consent/verification';
import { createDuplicateCheck } from '@/features/enquiry/duplicates/duplicateCheck';
import { createExistingEnquiry } from '@/features/enquiry/duplicates/existingEnquiry';
import { createFollowupStep } from '@/features/enquiry/followup/followupStep';
import { createPersonalStep } from '@/features/enquiry/personal/personalStep';
import { createEnquirySubmission } from '@/features/enquiry/submit/enquirySubmission';
import { createVehicleStep } from '@/features/enquiry/vehicle/vehicleStep';
import { EnquiryStep } from './enquiryProgress';
import { createEnquirySections, type EnquiryRouteParams } from './enquirySections';
import { createEnquiryStepper } from './enquiryStepper';

/** One enquiry: its sections, and what fields and buttons do with them. */
export function createEnquiryWizard(route: EnquiryRouteParams, leave: (way: () => void) => void) {
  const sections = createEnquirySections(route);
  const personalForm = createPersonalStep(sections);
  const vehicleForm = createVehicleStep(sections);
  const followupForm = createFollowupStep(sections);
  const stepper = createEnquiryStepper(sections, {
    [EnquiryStep.PERSONAL]: personalForm.personalLists,
    [EnquiryStep.VEHICLE]: vehicleForm.vehicleLists,
    [EnquiryStep.FOLLOWUP]: followupForm.followupLists,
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
    ...createConsentStep(sections),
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
