import { LogoutModal } from '@/shell/dialogs/LogoutModal';
import { SessionExpiredModal } from '@/shell/dialogs/SessionExpiredModal';
import { VehicleAvailabiltyAlert } from '@/shell/dialogs/VehicleAvailabiltyAlert';
import { SessionAlertModel } from '@/shell/signIn/SessionAlertModel';
import { ForceUpdate } from '@/shell/updates/ForceUpdate';
import { CustomBackButtonAlert } from '@/widgets/modals/CustomBackButtonAlert';
import { LazyPickers } from './LazyPickers';

/** Dialogs and pickers that any screen can open by changing the store, and `ForceUpdate`, which opens by itself. */
export function GlobalDialogs() {
  return (
    <>
      <SessionExpiredModal />
      <LazyPickers />
      <LogoutModal />
      <CustomBackButtonAlert />
      <ForceUpdate />
      <SessionAlertModel />
      <VehicleAvailabiltyAlert />
    </>
  );
}
