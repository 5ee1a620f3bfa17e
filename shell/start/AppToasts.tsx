import { useAppSelector } from '@/core/store/store';
import { CustomToast, ProgressToasts } from '@/widgets/states/CustomToast';

/**
 * Shows the toasts above screens, sheets and the busy overlay. A dialog covers the app's window, so it shows them
 * itself.
 */
export function AppToasts() {
  const isDialogOpen = useAppSelector(state => state.modal.otherModalVisible);
  return (
    !isDialogOpen && (
      <>
        <ProgressToasts />
        <CustomToast />
      </>
    )
  );
}
