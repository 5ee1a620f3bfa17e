import { isOn } from '@/core/settings/remoteSettings';
import { type PotentialLeadDetails } from '@/core/store/app';
import { t } from '@/i18n/i18n';
import { type EnquiryDraft } from '@/services/zep/drafts';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

/** The steps by their places in the list. */
export const EnquiryStep = { PERSONAL: 0, VEHICLE: 1, FOLLOWUP: 2, CONSENT: 3, SUMMARY: 4 } as const;

/** Those that hold a part of the enquiry; the last one shows it. */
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
  /** It was left forwards, with nothing missing. */
  isCompleted: boolean;
  /** It was opened from the summary, and leads back there. */
  jumpToPreview: boolean;
};

/** A new enquiry, a stored one, or one that was left unfinished. */
export type EnquiryMode = 'NEW' | 'EDIT' | 'DRAFT';

/** Where the user stands, and what the enquiry comes from. */
export type EnquiryProgress = {
  steps: EnquiryWizardStep[];
  currentStep: number;
  /** The stored enquiry or draft, once it is loaded */
  savedEnquiryDetails: EnquiryRecord | EnquiryDraft | null;
  /** What becomes an enquiry now */
  potentialLead: PotentialLeadDetails | null;
  /** Steps that take no typing yet: what is known of them would overwrite it. */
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

/** A stored enquiry shows its first two steps only. */
function generateStepBasedOnType(mode: EnquiryMode): EnquiryWizardStep[] {
  const steps = createInitialAllStepsStateInformation();
  if (mode === 'EDIT') return steps.slice(0, EnquiryStep.FOLLOWUP);
  return isOn('ENQUIRY_SUMMARY') ? steps : steps.slice(0, EnquiryStep.SUMMARY);
}

/** What a stored enquiry lets change */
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
