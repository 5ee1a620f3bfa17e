import { useEffect, useRef } from 'react';
import { type TextInput } from 'react-native';

/**
 * Delay before a text box in a new dialog gets the focus, because Android opens no keyboard while the dialog's window
 * is still opening.
 */
const WINDOW_OPENING_MS = 300;

/** Returns the `ref` for a text box that gets the focus as soon as it appears. */
export function useOpeningFocus(isWanted: boolean) {
  const box = useRef<TextInput>(null);
  useEffect(() => {
    if (!isWanted) return undefined;
    const timer = setTimeout(() => box.current?.focus(), WINDOW_OPENING_MS);
    return () => clearTimeout(timer);
  }, [isWanted]);
  return box;
}
