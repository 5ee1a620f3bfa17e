import { chosen } from '@/backend/chosen';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { store } from '@/core/store/store';
import { idOf, type SelectionValue } from '@/core/values/selection';
import { updateRemoteTranslations } from '@/i18n/i18n';
import { fetchTestDriveVehicleList, type TestDriveVehicleOption } from '@/services/masters/testDriveVehicles';
import { createFormLists } from '@/widgets/form/formLists';
import { createDrivesDone, createTestDrivePreference, drivesDoneEffects } from './drivesDone';
import { mayBePlanned } from './vehicleAvailability';

async function vehicleOf(modelCode: string): Promise<SelectionValue<TestDriveVehicleOption>> {
  const { data } = await fetchTestDriveVehicleList(modelCode);
  const vehicles = Array.isArray(data) ? data : [];
  return { selectedList: vehicles.slice(0, 1), text: vehicles[0]?.value };
}

test("the same vehicle can't be chosen for two test drives of a follow-up", async () => {
  const { faults } = await signInApp('sales', { TEST_DRIVE_VEHICLE: true });
  await updateRemoteTranslations(Promise.resolve({}));
  const drives = {
    testDrivePreferenceList: ['1', '2', '3'].map(id => ({ ...createTestDrivePreference(), id })),
  };
  const rows = () => drives.testDrivePreferenceList;
  const lists = createFormLists([]);
  const form = createDrivesDone(
    () => drives,
    value => drivesDoneEffects.UPDATE_PREFERENCE(drives, value),
    lists.renew,
  );
  const aruna = await vehicleOf('ARN');
  form.onPreferenceVehicleChange(aruna, 0);
  expect(rows()[0]).toMatchObject({ variantValue: { text: '1.2 Dasa MT' } });
  expect(toasts).toEqual([]);
  form.onPreferenceVehicleChange(aruna, 0);
  form.onPreferenceVehicleChange(aruna, 1);
  const taken = expect.stringContaining(`Test drive of ${idOf(aruna)} is`);
  expect(toasts).toEqual([taken, taken]);
  expect(rows()[1]?.testDriveVehicleValue).toBeNull();

  faults.add({ path: '/masters/testDriveVehicles', status: 500 });
  form.onPreferenceModelChange(chosen('BYU'), 2);
  expect(rows()[2]?.testDriveVehicleList).toBeUndefined();
  drivesDoneEffects.REMOVE_PREFERENCE(drives, 1);
  await until(() => !!lists.read().failure);
  await lists.reload();
  expect(rows()[1]).toMatchObject({ id: '3', testDriveVehicleList: [{ value: 'Bayu' }, { value: 'Bayu' }] });
});

test('choosing a test-drive vehicle that is already booked shows when it is free again', async () => {
  const { faults } = await signInApp('sales', { PREVENT_DOUBLE_BOOKING: true });
  const alert = () => store.getState().app;
  const vehicle = await vehicleOf('ARN');
  const path = '/zep-followup/v1/followup/check-test-drive-availability';
  expect(await mayBePlanned(vehicle, '2030-01-07T10:00')).toBe(true);
  faults.add({ path, status: 500 });
  expect(await mayBePlanned(vehicle, '2030-01-07T10:00')).toBe(false);
  expect(toasts).toHaveLength(1);
  expect(alert().vehicleAvailabilityAlertVisible).toBe(false);

  expect(await mayBePlanned(vehicle, '2030-01-07T12:10')).toBe(false);
  expect(alert()).toMatchObject({
    vehicleAvailabilityAlertVisible: true,
    vehicleAvailabilityAlertType: 'followup',
    vehicleAvailabilityTime: '2030-01-07 13:00',
  });
});
