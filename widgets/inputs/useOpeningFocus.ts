import { useEffect, useRef } from 'react';
import { type TextInput } from 'react-native';

/** Android brings up no keyboard while a dialog's window is still opening. */
const WINDOW_OPENING_MS = 300;

/** The `ref` of a text box that is to be typed in as soon as it comes. */
export function useOpeningFocus(isWanted: boolean) {
  const box = useRef<TextInput>(null);
  useEffect(() => {
    if (!isWanted) return undefined;
    const timer = setTimeout(() => box.current?.focus(), WINDOW_OPENING_MS);
    return () => clearTimeout(timer);
  }, [isWanted]);
  return box;
}
