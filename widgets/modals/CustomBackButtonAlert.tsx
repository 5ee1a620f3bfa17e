import { goBack } from '@/core/screen/goBack';
import {
  BackNavigationCallbacks,
  closeBackRestrictAlertModal,
  setCanGoBack,
} from '@/core/store/backNavigation';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { ConfirmationCard } from './ConfirmationCard';
import { DialogWindow } from './DialogWindow';

/**
 * The dialog that asks whether to leave an unfinished form. Forms open it through the store, see
 * `usePreventBackNavigation`.
 */
export function CustomBackButtonAlert() {
  const dispatch = useAppDispatch();
  const { isVisible, title, message, cancelText, confirmText } = useAppSelector(
    state => state.backNavigation,
  );
  if (!isVisible) return null;

  const close = () => dispatch(closeBackRestrictAlertModal());

  function stay() {
    const { onCancelClick } = BackNavigationCallbacks;
    BackNavigationCallbacks.onCancelClick = undefined;
    onCancelClick?.();
    close();
  }

  function leave() {
    const { onConfirmClick } = BackNavigationCallbacks;
    BackNavigationCallbacks.onConfirmClick = undefined;
    if (onConfirmClick) {
      onConfirmClick();
    } else {
      dispatch(setCanGoBack(true));
      goBack();
    }
    close();
  }

  return (
    <DialogWindow
      backdropTestID="custom-close-transparent-button"
      onClose={close}
      testID="custom-back-button-model"
    >
      <ConfirmationCard
        cancelText={cancelText}
        confirmText={confirmText}
        idPrefix="custom-back-modal"
        message={message}
        onCancelClick={stay}
        onConfirmClick={leave}
        title={title}
      />
    </DialogWindow>
  );
}
