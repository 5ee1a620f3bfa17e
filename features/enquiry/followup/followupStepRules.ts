import { isPastDay } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { isOn, isRequired } from '@/core/settings/remoteSettings';
import { store } from '@/core/store/store';
import { idOf } from '@/core/values/selection';
import { isVisitLikeMode } from '@/features/followups/followupModes';
import { drivesDoneFaults } from '@/features/followups/testDrive/driveRules';
import { type Fault, passes } from '@/widgets/form/passes';
import { type FollowupInformationType } from './followupStepState';

/**
 * Tells whether to show the check box for a test drive that was done. It is only shown if the user has met the
 * customer.
 */
export const mayDriveBeDone = (followup: FollowupInformationType) =>
  isOn('TEST_DRIVE_CHECKBOX_FEATURE') && isVisitLikeMode(followup.currentFollowupModeValue);

/**
 * Tells whether to show the check box for a planned test drive. If a test drive was just done, only some markets let
 * the user plan another one.
 */
export const shouldShowNextFollowupTestDriveCheckbox = (followup: FollowupInformationType) =>
  isOn('TEST_DRIVE_CHECKBOX_FEATURE') &&
  isVisitLikeMode(followup.nextFollowupModeValue) &&
  (!followup.testDriveCheckbox || isOn('ENABLE_NEXTFOLLOWUP_SIMULTAINIOUSLY'));

/**
 * Tells whether the user can choose the vehicle of the next test drive. Without check boxes for test drives, an enquiry
 * has only one test-drive vehicle. After a test drive, this must remain the vehicle that was driven.
 */
export const canChoosePlannedVehicle = (followup: FollowupInformationType) =>
  idOf(followup.nextFollowupStageValue) === Config.TEST_DRIVE_ID &&
  (isOn('TEST_DRIVE_CHECKBOX_FEATURE') || idOf(followup.currentFollowupStageValue) !== Config.TEST_DRIVE_ID);

/** Returns the errors of days that have passed since they were chosen, for example while the enquiry was a draft. */
export const faultsOfPastDays = (followup: FollowupInformationType): Fault[] => [
  [isPastDay(followup.likelyPurchaseDate), 'addFollowUps.errors.likelyPurchaseDate', 'likelyPurchaseDate'],
  [
    isPastDay(followup.nextFollowUpDateAndTime),
    'preBookingFollowup.errors.nextFollowupDate',
    'nextFollowUpDateAndTime',
  ],
];

/**
 * Tells whether the follow-up step is complete, so that the user may go on. Without network, the enquiry's status isn't
 * required, because only the back end can determine it.
 */
export const validateFollowupInformation = (followup: FollowupInformationType): boolean =>
  passes([
    [
      !followup.likelyPurchaseDate,
      'createEnquiry.followUpInformation.errors.likelyPurchaseDate',
      'likelyPurchaseDate',
    ],
    [
      !idOf(followup.leadStatusValue) && store.getState().app.isInternetAvailable,
      'createEnquiry.followUpInformation.errors.selectStatus',
      'leadStatusValue',
    ],
    [
      !idOf(followup.currentFollowupModeValue),
      'addFollowUps.errors.selectCurrentMode',
      'currentFollowupModeValue',
    ],
    ...(followup.testDriveCheckbox ? drivesDoneFaults(followup.testDrivePreferenceList, true) : []),
    [
      !idOf(followup.currentFollowupStageValue) && isRequired('ENQUIRY_CURRENT_STAGE'),
      'addFollowUps.errors.selectCurrentStage',
      'currentFollowupStageValue',
    ],
    [
      !idOf(followup.nextFollowupModeValue),
      'createEnquiry.followUpInformation.errors.nextFollowUpMode',
      'nextFollowupModeValue',
    ],
    [
      !idOf(followup.nextFollowupStageValue),
      'createEnquiry.followUpInformation.errors.nextFollowUpStage',
      'nextFollowupStageValue',
    ],
    [
      !followup.nextFollowUpDateAndTime,
      'createEnquiry.followUpInformation.errors.nextFollowUpDate',
      'nextFollowUpDateAndTime',
    ],
  ]);
