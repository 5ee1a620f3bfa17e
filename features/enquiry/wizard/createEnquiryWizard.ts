import { createCustomerConfigurations } from '@/features/enquiry/configurations/customerConfigurations';
import { createConsentStep } from '@/features/enquiry/consent/consentStep';
import { createVerification } from '@/features/enquiry/consent/verification';
import { createDuplicateCheck } from '@/features/enquiry/duplicates/duplicateCheck';
import { createExistingEnquiry } from '@/features/enquiry/duplicates/existingEnquiry';
import { createFollowupStep } from '@/features/enquiry/followup/followupStep';
import { createPersonalStep } from '@/features/enquiry/personal/personalStep';
import { createEnquirySubmission } from '@/features/enquiry/submit/enquirySubmission';
import { createVehicleStep } from '@/features/enquiry/vehicle/vehicleStep';
import { type Leave } from '@/widgets/form/useFreshForm';
import { EnquiryStep } from './enquiryProgress';
import { createEnquirySections, type EnquiryRouteParams } from './enquirySections';
import { type EnquiryStepForms } from './enquiryStepForm';
import { createEnquiryStepper } from './enquiryStepper';

/** Creates the state and the actions of the wizard for one enquiry. */
export function createEnquiryWizard(route: EnquiryRouteParams, leave: Leave) {
  const sections = createEnquirySections(route);
  const personal = createPersonalStep(sections);
  const vehicle = createVehicleStep(sections);
  const followup = createFollowupStep(sections);
  const consent = createConsentStep(sections);

  const forms: EnquiryStepForms = {
    [EnquiryStep.PERSONAL]: personal.step,
    [EnquiryStep.VEHICLE]: vehicle.step,
    [EnquiryStep.FOLLOWUP]: followup.step,
    [EnquiryStep.CONSENT]: consent.step,
  };

  const actions = { ...personal.actions, ...vehicle.actions, ...followup.actions, ...consent.actions };
  const stepper = createEnquiryStepper(sections, forms);
  const configurations = createCustomerConfigurations(sections);
  const duplicateCheck = createDuplicateCheck(sections, configurations);
  return {
    leave,
    ...sections,
    forms,
    ...stepper,
    ...actions,
    ...createVerification(sections),
    ...configurations,
    ...duplicateCheck,
    ...createExistingEnquiry(sections, { leave, ...stepper, ...actions }),
    ...createEnquirySubmission(sections, forms, { leave, ...duplicateCheck }),
  };
}

export type EnquiryWizard = ReturnType<typeof createEnquiryWizard>;
