import { type RefObject, useEffect, useRef } from 'react';
import { type BottomSheetHandle } from './BottomSheet';

/**
 * Opens and closes a sheet with a property. Answers what the sheet calls when it has been closed in another way: one
 * that is dismissed once more never opens again.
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
