import { useAppSelector } from '@/core/store/store';
import { CustomToast, ProgressToasts } from '@/widgets/states/CustomToast';

/** The toasts over screens, sheets and the busy overlay. A dialog covers the app's window, and shows them in its own. */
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
