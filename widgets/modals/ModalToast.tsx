import { useEffect } from 'react';
import { useIsPageInView } from '@/core/screen/useIsPageInView';
import { clsoeOtherModal, openOtherModal } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { CustomToast } from '@/widgets/states/CustomToast';

let openDialogs = 0;

/**
 * Shows toasts above an open dialog, because its window covers those of the screen beneath. It shows none while another
 * page covers the dialog's page, as after a tap on a push message: Android then removes the dialog's window.
 */
export const ModalToast = () => useIsPageInView() && <DialogToasts />;

function DialogToasts() {
  useEffect(() => {
    openDialogs += 1;
    store.dispatch(openOtherModal());
    return () => {
      openDialogs -= 1;
      // A dialog that is still open would cover the screen's own toasts.
      if (openDialogs === 0) store.dispatch(clsoeOtherModal());
    };
  }, []);
  return <CustomToast />;
}
