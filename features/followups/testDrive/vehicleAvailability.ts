import { type DateValue, getDeviceTimeZone, wallClockText } from '@/core/dates/dates';
import { currentOutletId } from '@/core/people/people';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import {
  setSubmitTestDriveForm,
  setVehicleAvailabilityAlertData,
  setVehicleAvailabilityAlertType,
  setVehicleAvailabilityAlertVisible,
  setVehicleAvailabilityTime,
} from '@/core/store/app';
import { store } from '@/core/store/store';
import { idOf, type SelectionValue } from '@/core/values/selection';
import { testDriveAvailability, type TestDriveAvailabilityRequest } from '@/services/zep/testDrives';
import { type Renew } from '@/widgets/form/formLists';
import { type TestDriveVehicle, type TestDriveVehicleCascade } from './testDriveVehicle';

/**
 * Whether a vehicle is free for a test drive. When it is taken, an alert says until when: with the service's own text or,
 * where the user may go on all the same, with the `question`. A check that fails says why, and counts as taken.
 */
export async function checkTestDriveAvailability(
  request: TestDriveAvailabilityRequest,
  question?: string,
): Promise<boolean> {
  const { dispatch } = store;
  const result = await testDriveAvailability(request);
  if (result.error) {
    toast.error(result.message);
    return false;
  }
  if (result.data?.slotAvailable !== 0) return true;
  dispatch(setVehicleAvailabilityAlertType(question ? 'testdrivedeclaration' : 'followup'));
  dispatch(setVehicleAvailabilityAlertData(question ?? result.message ?? null));
  dispatch(setVehicleAvailabilityTime(result.data.AvailableTimeSlot ?? null));
  dispatch(setVehicleAvailabilityAlertVisible(true));
  return false;
}

/** Whether the test drive that is planned for that moment may have the vehicle. Some markets don't care. */
export async function mayBePlanned(
  vehicle: SelectionValue | null,
  moment: DateValue | null | undefined,
  outletId = currentOutletId(),
): Promise<boolean> {
  const vehicleId = idOf(vehicle);
  if (!vehicleId || !isOn('PREVENT_DOUBLE_BOOKING')) return true;
  return checkTestDriveAvailability({
    outlet_id: outletId,
    test_drive_model_id: vehicleId,
    preferred_date_time: wallClockText(moment ?? undefined),
    userTimezone: getDeviceTimeZone(),
  });
}

type Vehicle = TestDriveVehicle['testDriveVehicleValue'];

/**
 * The choice of a planned test drive's vehicle. It shows at once, but without its id, so that it can't be sent, until
 * `mayHave` has answered. Another choice, or another time for the drive, makes that answer count no more. `renew` is that
 * of the form's lists: whoever waits for them waits for the answer, too.
 */
export function checkedVehicleChoice(
  read: () => TestDriveVehicle,
  choose: TestDriveVehicleCascade['TEST_DRIVE_VEHICLE_VALUE'],
  mayHave: (vehicle: Vehicle) => Promise<boolean>,
  renew: Renew,
) {
  let unchecked: { shown: Vehicle; vehicle: Vehicle } | undefined;

  function chooseIfFree(vehicle: Vehicle, otherwise: Vehicle) {
    const shown = { selectedList: [], text: vehicle?.text };
    unchecked = { shown, vehicle };
    choose(shown);
    return renew(async () => {
      const isFree = await mayHave(vehicle);
      if (read().testDriveVehicleValue === shown) choose(isFree ? vehicle : otherwise);
      return true;
    });
  }

  return {
    handleTestDriveVehicleSelection(vehicle: Vehicle) {
      const before = read().testDriveVehicleValue;
      return chooseIfFree(vehicle, idOf(before) ? before : null);
    },

    /** For another time of the drive: it was free at the time before. */
    async checkAgain() {
      const present = read().testDriveVehicleValue;
      const vehicle = present && present === unchecked?.shown ? unchecked.vehicle : present;
      if (idOf(vehicle)) await chooseIfFree(vehicle, null);
    },
  };
}

/** Whether the user wants a taken vehicle all the same. Without an open question, they don't. */
export function isWantedAllTheSame(): Promise<boolean> {
  store.dispatch(setSubmitTestDriveForm(false));
  return new Promise(resolve => {
    const stop = store.subscribe(lookForAnswer);
    function lookForAnswer() {
      const { submitTestDriveForm: isWanted, vehicleAvailabilityAlertVisible: isAsking } =
        store.getState().app;
      if (isAsking && !isWanted) return;
      stop();
      store.dispatch(setSubmitTestDriveForm(false));
      resolve(isWanted);
    }
    lookForAnswer();
  });
}
