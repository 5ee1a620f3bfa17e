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
 * Tells whether a vehicle is free for a test drive. If it is already booked, an alert shows when it is available again.
 * With a `question`, the alert asks whether to use the vehicle anyway. Otherwise it shows the service's message. If the
 * check fails, the error is shown, and the vehicle counts as booked.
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

/**
 * Tells whether the vehicle may be used for a test drive that is planned at the given time. Markets that don't prevent
 * double bookings always allow it.
 */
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
 * Creates the handlers for the vehicle of a planned test drive. `mayHave` checks whether a chosen vehicle is free.
 * During this check, the form shows the vehicle's name but doesn't store its id, so that an unchecked vehicle can't be
 * sent. If the user chooses another vehicle or time in the meantime, the result is ignored. `renew` must come from the
 * form's lists, because submitting waits for them and thereby also for this check.
 */
export function checkedVehicleChoice(
  read: () => TestDriveVehicle,
  choose: TestDriveVehicleCascade['TEST_DRIVE_VEHICLE_VALUE'],
  mayHave: (vehicle: Vehicle) => Promise<boolean>,
  renew: Renew,
) {
  let unchecked: { shown: Vehicle; vehicle: Vehicle } | undefined;

  /** Returns the vehicle that the user has chosen last, even while it is still being checked. */
  function chosenVehicle(): Vehicle {
    const present = read().testDriveVehicleValue;
    return present && present === unchecked?.shown ? unchecked.vehicle : present;
  }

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
    chosenVehicle,

    handleTestDriveVehicleSelection(vehicle: Vehicle) {
      const before = read().testDriveVehicleValue;
      const isOther = idOf(before) !== idOf(vehicle);
      return chooseIfFree(vehicle, idOf(before) && isOther ? before : null);
    },

    /** Called when the time of the test drive changes, because the vehicle was only checked for the previous time. */
    async checkAgain() {
      const vehicle = chosenVehicle();
      if (idOf(vehicle)) await chooseIfFree(vehicle, null);
    },
  };
}

/**
 * Waits until the user has answered the alert that asks whether to use an already booked vehicle anyway. Returns false
 * if the user closes the alert, or if it isn't shown.
 */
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
