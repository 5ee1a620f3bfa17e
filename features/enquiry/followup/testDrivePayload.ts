import { formatDateTimeTimezone } from '@/core/dates/dates';
import { type TestDriveFields } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { nextDriveFields, drivenVehicleFields } from '@/features/followups/testDrive/drivePayload';
import { type TestDriveDetails } from '@/features/followups/testDrive/testDriveState';
import { firstDrive } from './followupStepPayload';
import { type FollowupInformationType } from './followupStepState';

/**
 * Returns the fields of a test drive that was done or is planned. The test drive's vehicle has fields of its own,
 * because the customer may want to buy a different vehicle.
 */
export function generateTestDrivePayload(testDrive: TestDriveDetails): TestDriveFields {
  const vehicle = drivenVehicleFields(testDrive, ' ');
  return {
    test_drive_distance: Number(testDrive.distance),
    test_drive_duration: Number(testDrive.duration),
    test_drive_date: formatDateTimeTimezone(testDrive.testDriveDate ?? undefined),
    test_drive_model_code: vehicle.model_code,
    test_drive_model: vehicle.model,
    test_drive_variant_code: vehicle.variant_code,
    test_drive_variant: vehicle.variant,
    test_drive_model_id: vehicle.test_drive_model_id,
    test_drive_model_name: vehicle.test_drive_model_name,
    ...nextDriveFields(testDrive),
    id_proof_1_id: idOf(testDrive.idProofType1Value) ?? '',
    id_proof_1_name: textOf(testDrive.idProofType1Value),
    id_proof_1_value: testDrive.idProofType1Number,
    id_proof_2_id: idOf(testDrive.idProofType2Value) ?? '',
    id_proof_2_name: textOf(testDrive.idProofType2Value),
    id_proof_2_value: testDrive.idProofType2Number,
  };
}

/** Returns the fields of the test drive, or none if neither the current nor the next stage is a test drive. */
export function testDriveOf(followup: FollowupInformationType, testDrive: TestDriveDetails): TestDriveFields {
  const stages = [followup.currentFollowupStageValue, followup.nextFollowupStageValue];
  if (!stages.some(stage => idOf(stage) === Config.TEST_DRIVE_ID)) return {};
  return {
    ...generateTestDrivePayload(testDrive),
    ...(isOn('TEST_DRIVE_CHECKBOX_FEATURE') && firstDrive(followup)),
  };
}
