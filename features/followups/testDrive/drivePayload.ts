import { type DrivenVehicle, type TestDriveFields } from '@/core/enquiry/enquiryFields';
import { isOn } from '@/core/settings/remoteSettings';
import { getValueFromSelectedList, idOf, textOf } from '@/core/values/selection';
import { type TestDrivePreference } from './drivesDone';
import { type PlannedVehicle, plannedVehicle, type TestDriveVehicle } from './testDriveVehicle';

// Converts test drives to the fields that are sent with follow-ups and new enquiries.

type Gap = '' | ' ';

/**
 * Returns the text that is stored as the variant of one of the outlet's own vehicles: the variant's name and the number
 * plate, such as "LX - B 1200 KRV". `gap` is an additional space before the dash, which some fields contain.
 */
const ownVariant = (name: string | undefined, plate: string | undefined, gap: Gap) =>
  name ? `${name}${gap}${plate ? ` - ${plate}` : ''}` : plate;

/** Splits a text that `ownVariant` has created into the variant and the number plate. */
export function ownVariantFrom(stored: string, gap: Gap) {
  const mark = `${gap} - `;
  const at = stored.lastIndexOf(mark);
  return at < 0
    ? { variantName: stored.trim(), registrationNo: '' }
    : { variantName: stored.slice(0, at), registrationNo: stored.slice(at + mark.length).trim() };
}

/**
 * Returns the fields for the vehicle of a test drive: its model and variant and, if one was chosen, the outlet's own
 * vehicle.
 */
export function drivenVehicleFields(vehicle: TestDriveVehicle, gap: Gap): DrivenVehicle {
  const { modelValue, testDriveVehicleValue, variantValue } = vehicle;
  const fields = {
    model_code: idOf(modelValue),
    model: textOf(modelValue),
    variant: textOf(variantValue),
    variant_code: idOf(variantValue),
  };
  if (!isOn('TEST_DRIVE_VEHICLE')) return fields;
  const own = getValueFromSelectedList(testDriveVehicleValue, 'item');
  if (own) {
    const { vehicleId, modelName, variantName, registrationNo } = own;
    return {
      ...fields,
      test_drive_model_id: vehicleId,
      test_drive_model_name: modelName,
      variant: ownVariant(variantName, registrationNo, gap),
    };
  }
  return {
    ...fields,
    test_drive_model_name: textOf(modelValue),
    variant: textOf(testDriveVehicleValue),
    variant_code: idOf(testDriveVehicleValue),
  };
}

export const driveDone = (drive: TestDrivePreference): DrivenVehicle => ({
  ...drivenVehicleFields(drive, ''),
  test_drive_distance: Number(drive.distance),
  test_drive_duration: Number(drive.duration),
});

/**
 * Returns the fields for the planned test drive. For one of the outlet's own vehicles, `variant_code_2` contains the
 * variant's name and the number plate instead of a code, because the service has always received them in this field.
 */
export function nextDriveFields(record: PlannedVehicle): TestDriveFields {
  const next = drivenVehicleFields(plannedVehicle(record), ' ');
  const isOwn = !!next.test_drive_model_id;
  return {
    model_code_2: next.model_code,
    model_2: next.model,
    variant_2: isOwn ? textOf(record.nextFollowupVariantValue) : next.variant,
    variant_code_2: isOwn ? next.variant : next.variant_code,
    test_drive_model_id_2: next.test_drive_model_id,
    test_drive_model_name_2: next.test_drive_model_name,
  };
}
