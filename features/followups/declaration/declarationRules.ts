import { dayOf, formatDateTimeTimezone } from '@/core/dates/dates';
import { isAskedAndRequired, isOn, isRequired } from '@/core/settings/remoteSettings';
import { idOf } from '@/core/values/selection';
import { passes } from '@/widgets/form/passes';
import { type TestDriveDeclarationState } from './declarationState';

export const hasVehicleFields = () => isOn('TEST_DRIVE_MODEL_VARIANT_VEHICLE_IN_TEST_DRIVE_DECLARATION');
export const hasEnd = () => isOn('END_DATETIME_IN_TEST_DRIVE_DECLARATION');

type Moment = Pick<TestDriveDeclarationState, 'depatureDate' | 'depatureTime'>;

/**
 * Joins a day and a time to a text like "2024-05-02T10:00:00.000Z", as the service expects it. Returns undefined while
 * one of them is missing.
 */
const joined = (date: Moment['depatureDate'], time: Moment['depatureTime']) =>
  date && time ? `${dayOf(date)}T${formatDateTimeTimezone(time, 'HH:mm:ss')}.000Z` : undefined;

export const departureOf = ({ depatureDate, depatureTime }: TestDriveDeclarationState) =>
  joined(depatureDate, depatureTime);
export const returnOf = ({ testDriveEndDate, testDriveEndTime }: TestDriveDeclarationState) =>
  joined(testDriveEndDate, testDriveEndTime);

export function validateTestDriveForm(declaration: TestDriveDeclarationState): boolean {
  const isByVehicle = isOn('TEST_DRIVE_VEHICLE');
  const isEndRequired = hasEnd() && isRequired('END_DATETIME_IN_TEST_DRIVE_DECLARATION');
  const isVinRequired = isAskedAndRequired('TEST_DRIVE_DECLARATION_VIN_NO');
  return passes([
    [
      hasVehicleFields() && !idOf(declaration.modelValue),
      'testDriveDetails.errors.selectModel',
      'modelValue',
    ],
    [
      hasVehicleFields() && isByVehicle && !idOf(declaration.testDriveVehicleValue),
      'testDriveDetails.errors.selectTestDriveVehicle',
      'testDriveVehicleValue',
    ],
    [
      hasVehicleFields() && !isByVehicle && !idOf(declaration.variantValue),
      'testDriveDetails.errors.selectVarient',
      'variantValue',
    ],
    [
      !declaration.registartionNumber.trim(),
      'testDriveDeclartaion.errors.registrationNumber',
      'registartionNumber',
    ],
    [isVinRequired && !declaration.vinNumber.trim(), 'preBookingDetails.errors.enterVinNumber', 'vinNumber'],
    [
      !declaration.representativeName.trim(),
      'testDriveDeclartaion.errors.representativeName',
      'representativeName',
    ],
    [!declaration.depatureDate, 'testDriveDeclartaion.errors.depatureDate', 'depatureDate'],
    [!declaration.depatureTime, 'testDriveDeclartaion.errors.depatureTime', 'depatureTime'],
    [
      isEndRequired && !declaration.testDriveEndDate,
      'testDriveDeclartaion.errors.testDriveEndDate',
      'testDriveEndDate',
    ],
    [
      isEndRequired && !declaration.testDriveEndTime,
      'testDriveDeclartaion.errors.testDriveEndTime',
      'testDriveEndTime',
    ],
    [
      isEndRequired && (returnOf(declaration) ?? '') < (departureOf(declaration) ?? ''),
      'testDriveDeclartaion.errors.testDriveEndTimeShouldNotBeLessThanDepartureTime',
      'depatureDate',
    ],
    [!declaration.depatureKm.trim(), 'testDriveDeclartaion.errors.depatureKm', 'depatureKm'],
    [!declaration.depatureFuel.trim(), 'testDriveDeclartaion.errors.depatureFuel', 'depatureFuel'],
  ]);
}
