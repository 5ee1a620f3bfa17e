import { isOn } from '@/core/settings/remoteSettings';
import { type PotentialLeadDetails } from '@/core/store/app';
import { t } from '@/i18n/i18n';
import { type EnquiryDraft } from '@/services/zep/drafts';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

/** The steps, with their positions in the wizard. */
export const EnquiryStep = { PERSONAL: 0, VEHICLE: 1, FOLLOWUP: 2, CONSENT: 3, SUMMARY: 4 } as const;

/** The steps in which the user enters data. The summary isn't one of them, because it only shows the data. */
export const filledSteps = [
  EnquiryStep.PERSONAL,
  EnquiryStep.VEHICLE,
  EnquiryStep.FOLLOWUP,
  EnquiryStep.CONSENT,
];
export type FilledStep = (typeof filledSteps)[number];

export type EnquiryWizardStep = {
  header: string;
  isActive: boolean;
  /** True once the user has completed the step and gone on to the next one */
  isCompleted: boolean;
  /** True if the step was opened from the summary. Its button then leads back to the summary. */
  jumpToPreview: boolean;
};

/** Whether the wizard creates a new enquiry, edits a stored one, or continues an unfinished draft. */
export type EnquiryMode = 'NEW' | 'EDIT' | 'DRAFT';

/** The user's position in the wizard, and the data with which the enquiry starts. */
export type EnquiryProgress = {
  steps: EnquiryWizardStep[];
  currentStep: number;
  /** The stored enquiry or draft, once it is loaded */
  savedEnquiryDetails: EnquiryRecord | EnquiryDraft | null;
  /** The potential lead from which the enquiry is created */
  potentialLead: PotentialLeadDetails | null;
  /**
   * Steps that haven't been filled in with the stored data yet. They don't accept input, because the stored data would
   * overwrite it.
   */
  awaitingPrefill: FilledStep[];
};

const createInitialAllStepsStateInformation = (): EnquiryWizardStep[] =>
  [
    t('createEnquiry.personalInformation.headings.personalInformation'),
    t('createEnquiry.vehicleInformation.headings.VehicleInformation'),
    t('createEnquiry.followUpInformation.headings.followUpInformation'),
    t('createEnquiry.TermsAndConditions.headings.consent'),
    t('common.topheaders.enquirySummary'),
  ].map((header, place) => ({
    header,
    isActive: place === EnquiryStep.PERSONAL,
    isCompleted: false,
    jumpToPreview: false,
  }));

/** Returns the steps of the wizard. When a stored enquiry is edited, there are only the first two. */
function generateStepBasedOnType(mode: EnquiryMode): EnquiryWizardStep[] {
  const steps = createInitialAllStepsStateInformation();
  if (mode === 'EDIT') return steps.slice(0, EnquiryStep.FOLLOWUP);
  return isOn('ENQUIRY_SUMMARY') ? steps : steps.slice(0, EnquiryStep.SUMMARY);
}

/** The steps that can be changed in a stored enquiry */
export const editedSteps: FilledStep[] = [EnquiryStep.PERSONAL, EnquiryStep.VEHICLE];

const knownSteps: Record<EnquiryMode, FilledStep[]> = { NEW: [], EDIT: editedSteps, DRAFT: filledSteps };

export const createInitialProgress = (
  mode: EnquiryMode,
  potentialLead: PotentialLeadDetails | null,
): EnquiryProgress => ({
  steps: generateStepBasedOnType(mode),
  currentStep: EnquiryStep.PERSONAL,
  savedEnquiryDetails: null,
  potentialLead,
  awaitingPrefill: potentialLead ? editedSteps : knownSteps[mode],
});
