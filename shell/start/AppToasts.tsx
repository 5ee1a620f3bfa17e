import { useAppSelector } from '@/core/store/store';
import { CustomToast, ProgressToasts } from '@/widgets/states/CustomToast';

/**
 * Shows toasts above all pages, sheets and the busy overlay. An open dialog would cover these toasts, so the dialog
 * shows the toasts itself.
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
