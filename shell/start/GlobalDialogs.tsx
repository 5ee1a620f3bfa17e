import { useAppSelector } from '@/core/store/store';
import { LogoutModal } from '@/shell/dialogs/LogoutModal';
import { SessionExpiredModal } from '@/shell/dialogs/SessionExpiredModal';
import { VehicleAvailabiltyAlert } from '@/shell/dialogs/VehicleAvailabiltyAlert';
import { SessionAlertModel } from '@/shell/signIn/SessionAlertModel';
import { ForceUpdate } from '@/shell/updates/ForceUpdate';
import { CustomToast } from '@/widgets/CustomToast';
import { CustomBackButtonAlert } from '@/widgets/modals/CustomBackButtonAlert';
import { DatePickerV2, isDateDialogShown } from '@/widgets/pickers/DatePickerV2';
import { MonthPicker } from '@/widgets/pickers/MonthPicker';
import { TimePicker } from '@/widgets/pickers/TimePicker';
import { YearPicker } from '@/widgets/pickers/YearPicker';

/** What any screen can call up through the store. */
export function GlobalDialogs() {
  // These dialogs cover the app's window and bring a toast host of their own.
  const isToastElsewhere = useAppSelector(
    ({ modal, dateTimePicker, backNavigation }) =>
      isDateDialogShown(dateTimePicker.datePickerDetails) ||
      modal.isLogoutModalVisible ||
      modal.isSessionExpiredModalVisible ||
      modal.otherModalVisible ||
      modal.isForceUpdateModalVisible ||
      backNavigation.isVisible,
  );
  return (
    <>
      {!isToastElsewhere && <CustomToast />}
      <SessionExpiredModal />
      <DatePickerV2 />
      <TimePicker />
      <MonthPicker />
      <YearPicker />
      <LogoutModal />
      <CustomBackButtonAlert />
      <ForceUpdate />
      <SessionAlertModel />
      <VehicleAvailabiltyAlert />
    </>
  );
}
