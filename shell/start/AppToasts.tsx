import { useAppSelector } from '@/core/store/store';
import { CustomToast, ProgressToasts } from '@/widgets/states/CustomToast';

/**
 * Shows toasts above all pages, sheets and the busy overlay. A dialog would cover the toasts, so it shows them itself.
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
