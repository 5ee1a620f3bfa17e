import { LogoutModal } from '@/shell/dialogs/LogoutModal';
import { SessionExpiredModal } from '@/shell/dialogs/SessionExpiredModal';
import { VehicleAvailabiltyAlert } from '@/shell/dialogs/VehicleAvailabiltyAlert';
import { SessionAlertModel } from '@/shell/signIn/SessionAlertModel';
import { ForceUpdate } from '@/shell/updates/ForceUpdate';
import { CustomBackButtonAlert } from '@/widgets/modals/CustomBackButtonAlert';
import { LatePickers } from './LatePickers';

/** What any screen can call up through the store. */
export function GlobalDialogs() {
  return (
    <>
      <SessionExpiredModal />
      <LatePickers />
      <LogoutModal />
      <CustomBackButtonAlert />
      <ForceUpdate />
      <SessionAlertModel />
      <VehicleAvailabiltyAlert />
    </>
  );
}
