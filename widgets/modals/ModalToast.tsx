import { useEffect } from 'react';
import { useIsPageInView } from '@/core/screen/useIsPageInView';
import { clsoeOtherModal, openOtherModal } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { CustomToast } from '@/widgets/states/CustomToast';

let openDialogs = 0;

/**
 * Shows toasts above an open dialog, because the dialog's window covers the toasts of the screen beneath. Shows none
 * while another page covers the dialog's page, as after a tap on a push message: Android then removes the dialog's
 * window.
 */
export const ModalToast = () => useIsPageInView() && <DialogToasts />;

function DialogToasts() {
  useEffect(() => {
    openDialogs += 1;
    store.dispatch(openOtherModal());
    return () => {
      openDialogs -= 1;
      // While another dialog is still open, it would cover the screen's own toasts.
      if (openDialogs === 0) store.dispatch(clsoeOtherModal());
    };
  }, []);
  return <CustomToast />;
}
