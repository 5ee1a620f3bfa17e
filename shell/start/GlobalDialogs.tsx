import { LogoutModal } from '@/shell/dialogs/LogoutModal';
import { SessionExpiredModal } from '@/shell/dialogs/SessionExpiredModal';
import { VehicleAvailabiltyAlert } from '@/shell/dialogs/VehicleAvailabiltyAlert';
import { SessionAlertModel } from '@/shell/signIn/SessionAlertModel';
import { ForceUpdate } from '@/shell/updates/ForceUpdate';
import { CustomBackButtonAlert } from '@/widgets/modals/CustomBackButtonAlert';
import { DatePickerV2 } from '@/widgets/pickers/DatePickerV2';
import { MonthPicker } from '@/widgets/pickers/MonthPicker';
import { TimePicker } from '@/widgets/pickers/TimePicker';
import { YearPicker } from '@/widgets/pickers/YearPicker';

/** What any screen can call up through the store. */
export function GlobalDialogs() {
  return (
    <>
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
