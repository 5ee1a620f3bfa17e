import { isAskedAndRequired, isRequired } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { type AddFollowupData } from '@/features/followups/enquiry/followupState';
import { closedFault, variantFault } from '@/features/followups/leadModels';
import { distanceFaults, durationFaults, isChoiceMissing } from '@/features/followups/testDrive/driveRules';
import { type TestDriveDetails } from '@/features/followups/testDrive/testDriveState';
import { type Fault, passes } from '@/widgets/form/passes';

/** Where the test-drive form is used: for the follow-up of a lead, or in an enquiry that is being created. */
type TestDriveType = 'FOLLOWUP' | 'CREATE_ENQUIRY';

/**
 * Returns the validation error of the first identity document. `isClosed` means that the document was entered before the
 * drive and can't be changed any more. In a new enquiry, its type may then be missing, because there may have been no
 * network at the start.
 */
function documentFault(details: TestDriveDetails, isNewEnquiry: boolean, isClosed = false): Fault {
  const { idProofType1Value: type, idProofType1List: types } = details;
  const isTypeMissing = !(isNewEnquiry && isClosed) && isChoiceMissing(type, types, isNewEnquiry);
  return [
    isAskedAndRequired('TEST_DRIVE_DOCUMENT1') &&
      (isTypeMissing || !details.idProofType1Number || !details.idProof1Document),
    'testDriveDetails.errors.pleaseUploadIdProof1Documents',
    'idProofType1Value',
  ];
}

/**
 * Tells whether the drive may begin. If the phone measures the drive, the user needn't enter an odometer reading, a
 * date or a time.
 */
export function validateStartTestDrive(details: TestDriveDetails, testDriveType: TestDriveType): boolean {
  const { isTestDriveVehicleEnabled: isByVehicle, startingKm } = details;
  const isByHand = !details.isTestDriveRouteMapCapturingEnabled;
  const isNewEnquiry = testDriveType === 'CREATE_ENQUIRY';
  return passes([
    [!idOf(details.modelValue), 'testDriveDetails.errors.selectModel', 'modelValue'],
    [
      !isByVehicle && isRequired('FOLLOWUP_TEST_DRIVE_VARIANT') && !idOf(details.variantValue),
      'testDriveDetails.errors.selectVarient',
      'variantValue',
    ],
    [
      isByVehicle &&
        isChoiceMissing(details.testDriveVehicleValue, details.testDriveVehicleList, isNewEnquiry),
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
    ...(details.isTestDriveBeforeDocumentsEnabled ? [] : [documentFault(details, isNewEnquiry)]),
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
    [
      isChoiceMissing(followup.currentStatusValue, followup.currentStatusList, !isFollowup),
      'testDriveDetails.errors.selectCurrentStatus',
      'currentStatusValue',
    ],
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
    documentFault(details, !isFollowup, !details.isTestDriveBeforeDocumentsEnabled),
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
