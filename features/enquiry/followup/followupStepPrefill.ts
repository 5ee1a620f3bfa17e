import { getReminderTime } from '@/core/dates/dates';
import { type DrivenVehicle } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { convertToSelectedList, selectFromTheList, storedSelection } from '@/core/values/selection';
import { type KnownEnquiry } from '@/features/enquiry/wizard/enquiryStepForm';
import { ownVariantFrom } from '@/features/followups/testDrive/drivePayload';
import {
  createTestDrivePreference,
  type TestDrivePreference,
} from '@/features/followups/testDrive/drivesDone';
import { type TestDriveDetails } from '@/features/followups/testDrive/testDriveState';
import { asPlanned, type TestDriveVehicle } from '@/features/followups/testDrive/testDriveVehicle';
import { storedVariant } from '@/widgets/vehicles/chosenVehicle';
import { type FollowupInformationType } from './followupStepState';

// Converts a draft into the values of the follow-up step. Vehicles are read from the draft itself, because the loaded
// lists may no longer contain them.

const text = (measure: number | undefined) => (measure ? String(measure) : '');

export function followupInformationFrom(
  draft: KnownEnquiry,
  lists: FollowupInformationType,
  areListsWhole: boolean,
): Partial<FollowupInformationType> {
  const hasBoxes = isOn('TEST_DRIVE_CHECKBOX_FEATURE');
  const hasQuotation = isOn('ENQUIRY_SEND_QUOTATION');
  const drives = hasBoxes ? (draft.modelList ?? []) : [];
  return {
    likelyPurchaseDate: draft.likely_purchase_date ?? null,
    nextFollowUpDateAndTime: getReminderTime(draft.email_reminder_date) ?? lists.nextFollowUpDateAndTime,
    currentFollowupModeValue: storedSelection(
      lists.currentFollowupModeList,
      draft.current_followup_mode_id,
      draft.current_followup_mode,
    ),
    currentFollowupStageValue: storedSelection(
      lists.currentFollowupStageList,
      draft.current_followup_stage_id,
      draft.current_followup_stage,
    ),
    nextFollowupModeValue: storedSelection(
      lists.nextFollowupModeList,
      draft.next_followup_mode_id,
      draft.next_followup_mode,
    ),
    nextFollowupStageValue: storedSelection(
      lists.nextFollowupStageList,
      draft.next_followup_stage_id,
      draft.next_followup_stage,
    ),
    // Assign the enquiry to the draft's owner, unless the staff list no longer contains this person. Ignore the list if
    // it hasn't loaded completely.
    assignToValue:
      (areListsWhole
        ? selectFromTheList(lists.assignToList, draft.owner_id)
        : convertToSelectedList(draft.owner_id, draft.owner_name)) ?? lists.assignToValue,
    comment: draft.comments ?? '',
    testDriveCheckbox: drives.length > 0,
    testDrivePreferenceList: drives.map(driveFrom),
    nextFollowupTestDriveCheckbox: hasBoxes && draft.next_followup_stage_id === Config.TEST_DRIVE_ID,
    drivingLicenseNumber: draft.driving_license_number ?? '',
    drivingLicenseExpiryDate: draft.driving_license_expiry_date ?? null,
    quotationDetails: (hasQuotation && draft.quotationDetails) || null,
    isQuotationToBeSent: hasQuotation && (draft.isQuotationToBeSent ?? !!draft.quotationDetails),
  };
}

const driveFrom = (drive: DrivenVehicle, row: number): TestDrivePreference => ({
  ...createTestDrivePreference(),
  ...vehicleFrom(drive, ''),
  id: `${Date.now()}_${row}`,
  distance: text(drive.test_drive_distance),
  duration: text(drive.test_drive_duration),
});

function vehicleFrom(drive: DrivenVehicle, gap: '' | ' '): Partial<TestDriveVehicle> {
  const modelValue = convertToSelectedList(drive.model_code, drive.model);
  const variantValue = storedVariant(drive.variant_code, drive.variant);
  const vehicleId = drive.test_drive_model_id;
  if (!vehicleId) {
    // Without a vehicle id, the user has chosen a variant: outlets that have no test-drive vehicles of their own offer
    // the model's variants instead.
    const isByVehicle = isOn('TEST_DRIVE_VEHICLE');
    return isByVehicle ? { modelValue, testDriveVehicleValue: variantValue } : { modelValue, variantValue };
  }
  const { test_drive_model_name: modelName = '', variant = '' } = drive;
  const item = { vehicleId, modelName, ...ownVariantFrom(variant, gap) };
  return {
    modelValue,
    testDriveVehicleValue: { selectedList: [{ _id: vehicleId, value: modelName, item }], text: modelName },
    variantValue: convertToSelectedList(vehicleId, item.variantName),
  };
}

const documentFrom = (uri: string | null | undefined) => (uri ? { uri } : null);

export const testDriveDetailsFrom = (draft: KnownEnquiry): Partial<TestDriveDetails> => ({
  ...vehicleFrom(
    {
      model_code: draft.test_drive_model_code,
      model: draft.test_drive_model,
      variant_code: draft.test_drive_variant_code,
      variant: draft.test_drive_variant,
      test_drive_model_id: draft.test_drive_model_id,
      test_drive_model_name: draft.test_drive_model_name,
    },
    ' ',
  ),
  ...asPlanned(
    vehicleFrom(
      {
        model_code: draft.model_code_2,
        model: draft.model_2,
        variant_code: draft.variant_code_2,
        // If the test drive is with one of the outlet's own vehicles, `variant_code_2` contains both the variant and
        // the number plate.
        variant: draft.test_drive_model_id_2 ? draft.variant_code_2 : draft.variant_2,
        test_drive_model_id: draft.test_drive_model_id_2,
        test_drive_model_name: draft.test_drive_model_name_2,
      },
      ' ',
    ),
  ),
  testDriveDate: draft.test_drive_date ?? null,
  distance: text(draft.test_drive_distance),
  duration: draft.test_drive_duration ?? 0,
  testDriveRouteMap: draft.test_drive_route_map ?? null,
  idProofType1Value: convertToSelectedList(draft.id_proof_1_id, draft.id_proof_1_name),
  idProofType1Number: draft.id_proof_1_value ?? '',
  idProof1Document: documentFrom(draft.id_proof_1_url),
  idProofType2Value: convertToSelectedList(draft.id_proof_2_id, draft.id_proof_2_name),
  idProofType2Number: draft.id_proof_2_value ?? '',
  idProof2Document: documentFrom(draft.id_proof_2_url),
});
