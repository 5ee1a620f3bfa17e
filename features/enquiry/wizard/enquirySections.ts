import { createScreenStore, createSection, mergeState } from '@/core/screen/screenStore';
import { store } from '@/core/store/store';
import {
  configuratorInformationReducer,
  createInitialConfiguratorInformation,
} from '@/features/enquiry/configurations/configuratorState';
import {
  consentInformationReducer,
  createInitialConsentInformation,
} from '@/features/enquiry/consent/consentState';
import { createInitialOtpInformation, otpInformationReducer } from '@/features/enquiry/consent/otpState';
import {
  createInitialFollowupInformation,
  followupInformationReducer,
} from '@/features/enquiry/followup/followupStepState';
import {
  createInitialPersonalInformation,
  personalInformationReducer,
} from '@/features/enquiry/personal/personalStepState';
import {
  createInitialVehicleInformation,
  vehicleInformationReducer,
} from '@/features/enquiry/vehicle/vehicleStepState';
import {
  createInitialTestDriveDetails,
  testDriveDetailsReducer,
} from '@/features/followups/testDrive/testDriveState';
import { createInitialProgress, type EnquiryMode, type EnquiryProgress } from './enquiryProgress';
import { createInitialModalStateInformation, modalStateInformationReducer } from './modalState';

/** URL parameters of the wizard's page */
export type EnquiryRouteParams = {
  /** Id of the stored enquiry or draft. Missing for a new enquiry */
  id?: string;
  from?: string;
};

function modeOf({ id, from }: EnquiryRouteParams): EnquiryMode {
  if (from === 'DRAFT_SCREEN') return 'DRAFT';
  return id ? 'EDIT' : 'NEW';
}

/**
 * Creates the wizard's state. It is divided into sections, such as the customer's data and the vehicles. Every step
 * gets all sections, because some steps also read or change the data of others.
 */
export function createEnquirySections(route: EnquiryRouteParams) {
  const mode = modeOf(route);
  const potentialLead = mode === 'NEW' ? store.getState().app.potentialLeadDetails : null;
  return {
    mode,
    enquiryId: route.id,
    progress: createScreenStore(mergeState<EnquiryProgress>, createInitialProgress(mode, potentialLead)),
    personalInformation: createSection(personalInformationReducer, createInitialPersonalInformation()),
    vehicleInformation: createSection(vehicleInformationReducer, createInitialVehicleInformation()),
    followupInformation: createSection(followupInformationReducer, createInitialFollowupInformation()),
    testDriveDetails: createSection(testDriveDetailsReducer, createInitialTestDriveDetails()),
    consentDetails: createSection(consentInformationReducer, createInitialConsentInformation()),
    otpInformation: createSection(otpInformationReducer, createInitialOtpInformation()),
    configuratorInformation: createSection(
      configuratorInformationReducer,
      createInitialConfiguratorInformation(),
    ),
    modalStateInformation: createScreenStore(
      modalStateInformationReducer,
      createInitialModalStateInformation(),
    ),
  };
}

export type EnquirySections = ReturnType<typeof createEnquirySections>;

/** Returns the stored enquiry that is being edited, or null for a new one or a draft. */
export const storedEnquiry = ({ mode, progress }: EnquirySections) =>
  mode === 'EDIT' ? progress.read().savedEnquiryDetails : null;
