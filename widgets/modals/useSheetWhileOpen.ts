import { type RefObject, useEffect, useRef } from 'react';
import { type BottomSheetHandle } from './BottomSheet';

/**
 * Opens and closes a sheet when `isOpen` changes. Call the returned function when the sheet was closed in another way,
 * for example by dragging it down. Otherwise the sheet would be dismissed a second time, and never open again.
 */
export function useSheetWhileOpen(
  sheet: RefObject<BottomSheetHandle | null>,
  isOpen: boolean,
  onClose: () => void,
) {
  const isPresented = useRef(false);

  useEffect(() => {
    if (isOpen === isPresented.current) return;
    isPresented.current = isOpen;
    if (isOpen) sheet.current?.present();
    else sheet.current?.dismiss();
  }, [isOpen, sheet]);

  return () => {
    isPresented.current = false;
    onClose();
  };
}
