import { isAskedAndRequired, isRequired } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { type AddFollowupData } from '@/features/followups/enquiry/followupState';
import { closedFault, variantFault } from '@/features/followups/leadModels';
import { distanceFaults, durationFaults } from '@/features/followups/testDrive/driveRules';
import { type TestDriveDetails } from '@/features/followups/testDrive/testDriveState';
import { type Fault, passes } from '@/widgets/form/passes';

/** Where the test-drive form is used: for the follow-up of a lead, or in an enquiry that is being created. */
type TestDriveType = 'FOLLOWUP' | 'CREATE_ENQUIRY';

const documentFault = (details: TestDriveDetails): Fault => [
  isAskedAndRequired('TEST_DRIVE_DOCUMENT1') &&
    !(idOf(details.idProofType1Value) && details.idProofType1Number && details.idProof1Document),
  'testDriveDetails.errors.pleaseUploadIdProof1Documents',
  'idProofType1Value',
];

/**
 * Tells whether the drive may begin. If the phone measures the drive, the user needn't enter an odometer reading, a
 * date or a time.
 */
export function validateStartTestDrive(details: TestDriveDetails): boolean {
  const { isTestDriveVehicleEnabled: isByVehicle, startingKm } = details;
  const isByHand = !details.isTestDriveRouteMapCapturingEnabled;
  return passes([
    [!idOf(details.modelValue), 'testDriveDetails.errors.selectModel', 'modelValue'],
    [
      !isByVehicle && isRequired('FOLLOWUP_TEST_DRIVE_VARIANT') && !idOf(details.variantValue),
      'testDriveDetails.errors.selectVarient',
      'variantValue',
    ],
    [
      isByVehicle && !idOf(details.testDriveVehicleValue),
      'testDriveDetails.errors.selectTestDriveVehicle',
      'testDriveVehicleValue',
    ],
    [
      isByHand && isAskedAndRequired('TEST_DRIVE_START_KM') && !startingKm,
      'testDriveDetails.errors.selectStartingKm',
      'startingKm',
    ],
    [
      isByHand && isAskedAndRequired('TEST_DRIVE_ENTER_DATE') && !details.testDriveDate,
      'testDriveDetails.errors.selectDate',
      'testDriveDate',
    ],
    [
      isByHand && isAskedAndRequired('TEST_DRIVE_START_TIME') && !details.startTime,
      'testDriveDetails.errors.selectStartTime',
      'startTime',
    ],
    ...(details.isTestDriveBeforeDocumentsEnabled ? [] : [documentFault(details)]),
  ]);
}

/**
 * Tells whether the test drive and its follow-up may be sent. Within a new enquiry, no stored lead is checked, because
 * there is none yet. The signature isn't required either, because the enquiry's own form asks for it.
 */
export function validateSubmitTestDrive(
  details: TestDriveDetails,
  followup: AddFollowupData,
  testDriveType: TestDriveType,
  lead = followup.enquiryDetails,
): boolean {
  const isByHand = !details.isTestDriveRouteMapCapturingEnabled;
  const isFollowup = testDriveType === 'FOLLOWUP';
  return passes([
    ...(isFollowup ? [closedFault(lead), variantFault(lead)] : []),
    [
      isByHand && isAskedAndRequired('TEST_DRIVE_END_KM') && !details.endingKm,
      'testDriveDetails.errors.selectEndingKm',
      'endingKm',
    ],
    ...distanceFaults(details),
    [
      isByHand && isAskedAndRequired('TEST_DRIVE_END_TIME') && !details.endTime,
      'testDriveDetails.errors.selectEndTime',
      'endTime',
    ],
    ...durationFaults(details),
    [!followup.likelyPurchaseDate, 'testDriveDetails.errors.enterLikelyPurchaseDate', 'likelyPurchaseDate'],
    [!idOf(followup.currentStatusValue), 'testDriveDetails.errors.selectCurrentStatus', 'currentStatusValue'],
    [
      !idOf(followup.currentFollowupModeValue),
      'testDriveDetails.errors.selectCurrentMode',
      'currentFollowupModeValue',
    ],
    [
      !followup.nextFollowUpDateAndTime,
      'testDriveDetails.errors.selectNextFollowUpDate',
      'nextFollowUpDateAndTime',
    ],
    [
      !idOf(followup.nextFollowupModeValue),
      'testDriveDetails.errors.selectNextFollowUpMode',
      'nextFollowupModeValue',
    ],
    [
      !idOf(followup.nextFollowupStageValue),
      'testDriveDetails.errors.selectNextFollowUpStage',
      'nextFollowupStageValue',
    ],
    documentFault(details),
    [
      isFollowup && isAskedAndRequired('TEST_DRIVE_DIGITAL_SIGNATURE') && !details.digitalSignatureURL,
      'testDriveDetails.errors.uploadSignature',
      'signature',
    ],
    [
      isAskedAndRequired('TEST_DRIVE_FEEDBACK') && !followup.remarks,
      'testDriveDetails.errors.enterRemarks',
      'remarks',
    ],
  ]);
}
