import { useEffect } from 'react';
import { clsoeOtherModal, openOtherModal } from '@/core/store/modal';
import { useAppDispatch } from '@/core/store/store';
import { CustomToast } from '@/widgets/CustomToast';

/** Toasts above an open dialog: a modal window covers those of the screen beneath it. */
export function ModalToast() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(openOtherModal());
    return () => void dispatch(clsoeOtherModal());
  }, [dispatch]);
  return <CustomToast />;
}
