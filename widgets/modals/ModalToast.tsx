import { useEffect } from 'react';
import { useIsPageInView } from '@/core/screen/useIsPageInView';
import { clsoeOtherModal, openOtherModal } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { CustomToast } from '@/widgets/states/CustomToast';

let openDialogs = 0;

/**
 * Toasts above an open dialog: a modal window covers those of the screen beneath it. Android takes the window away while
 * another page lies over the dialog's own, as after a tap on a push message.
 */
export const ModalToast = () => useIsPageInView() && <DialogToasts />;

function DialogToasts() {
  useEffect(() => {
    openDialogs += 1;
    store.dispatch(openOtherModal());
    return () => {
      openDialogs -= 1;
      // The screen's own toasts would lie under a dialog that is still open.
      if (openDialogs === 0) store.dispatch(clsoeOtherModal());
    };
  }, []);
  return <CustomToast />;
}
