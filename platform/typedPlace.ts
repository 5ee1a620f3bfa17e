import { type TextInputChangeEvent } from 'react-native';

/** Returns the position of the cursor after a change. The library's types leave it out. */
export function typedPlace({ nativeEvent }: TextInputChangeEvent): number | undefined {
  const { selection }: { text: string; selection?: { end: number } } = nativeEvent;
  return selection?.end;
}
