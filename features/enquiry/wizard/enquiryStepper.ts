import { consentInformationValidation } from '@/features/enquiry/consent/consentRules';
import { validateFollowupInformation } from '@/features/enquiry/followup/followupRules';
import { validatePersonalInformation } from '@/features/enquiry/personal/personalRules';
import { validateVehicleInformation } from '@/features/enquiry/vehicle/vehicleRules';
import { goToStep } from '@/widgets/layout/goToStep';
import { type Reading } from '@/widgets/reading/reading';
import { type EnquiryWizardStep, EnquiryStep } from './enquiryProgress';
import { type EnquirySections } from './enquirySections';

export type EnquiryStepperAction =
  'INCREASE' | 'DECREASE' | 'JUMP_TO_STEP' | 'JUMP_TO_START' | 'JUMP_TO_PREVIEW';

type Marks = Partial<Pick<EnquiryWizardStep, 'isCompleted' | 'jumpToPreview'>>;

const done: Marks = { isCompleted: true, jumpToPreview: false };
const open: Marks = { isCompleted: false };

/** What the steps offer, by their places. */
type StepLists = Partial<Record<number, Pick<Reading, 'settle'>>>;

/** The way through the steps. */
export function createEnquiryStepper(sections: EnquirySections, lists: StepLists) {
  const { progress, modalStateInformation } = sections;

  const isConsentComplete = () =>
    consentInformationValidation(
      sections.consentDetails.read(),
      sections.otpInformation.read(),
      sections.personalInformation.read(),
    );

  const checks: Record<number, () => boolean> = {
    [EnquiryStep.PERSONAL]: () =>
      validatePersonalInformation(sections.personalInformation.read(), sections.mode),
    [EnquiryStep.VEHICLE]: () => validateVehicleInformation(sections.vehicleInformation.read()),
    [EnquiryStep.FOLLOWUP]: () => validateFollowupInformation(sections.followupInformation.read()),
    [EnquiryStep.CONSENT]: isConsentComplete,
  };

  /** Whether the step may be left forwards. It says what is missing. */
  function validateOnNextClick(step: number): boolean {
    const isComplete = checks[step]?.() ?? true;
    // Nobody can choose from a list that couldn't be had: the next tap may find it there.
    if (!isComplete) void lists[step]?.settle();
    return isComplete;
  }

  const moveTo = (target: number, left: Marks, reached: Marks) =>
    progress.change(goToStep(progress.read(), target, left, reached));

  function showSummary(lastStep: number) {
    moveTo(lastStep, done, {});
    modalStateInformation.change({ type: 'OPEN', value: 'SUMMARY_REVIEW' });
  }

  function onStepperChange(action: EnquiryStepperAction, target?: number) {
    const { steps, currentStep } = progress.read();
    const lastStep = steps.length - 1;
    switch (action) {
      case 'INCREASE':
        if (currentStep === lastStep || !validateOnNextClick(currentStep)) return;
        return currentStep === EnquiryStep.CONSENT
          ? showSummary(lastStep)
          : moveTo(currentStep + 1, done, {});
      case 'DECREASE':
        return currentStep === EnquiryStep.PERSONAL ? undefined : moveTo(currentStep - 1, {}, open);
      case 'JUMP_TO_STEP':
        return target === undefined ? undefined : moveTo(target, open, { ...open, jumpToPreview: true });
      case 'JUMP_TO_START':
        return moveTo(EnquiryStep.PERSONAL, open, open);
      case 'JUMP_TO_PREVIEW':
        if (!validateOnNextClick(currentStep)) return;
        return isConsentComplete() ? showSummary(lastStep) : moveTo(EnquiryStep.CONSENT, done, open);
    }
  }

  return { onStepperChange, validateOnNextClick };
}

export type EnquiryStepper = ReturnType<typeof createEnquiryStepper>;
