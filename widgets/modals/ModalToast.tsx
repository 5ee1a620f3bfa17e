import { useEffect } from 'react';
import { useIsPageInView } from '@/core/screen/useIsPageInView';
import { clsoeOtherModal, openOtherModal } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { CustomToast } from '@/widgets/states/CustomToast';

let openDialogs = 0;

/**
 * Shows toasts above an open dialog, because the dialog's window covers the toasts of the screen beneath. If another
 * page opens over the dialog, for example after a tap on a push message, the app's main window shows the toasts
 * instead, because Android removes the dialog's window.
 */
export const ModalToast = () => useIsPageInView() && <DialogToasts />;

function DialogToasts() {
  useEffect(() => {
    openDialogs += 1;
    store.dispatch(openOtherModal());
    return () => {
      openDialogs -= 1;
      // The screen beneath shows toasts again only after the last dialog has closed, because an open dialog would cover
      // them.
      if (openDialogs === 0) store.dispatch(clsoeOtherModal());
    };
  }, []);
  return <CustomToast />;
}
