import { type TextInputChangeEvent } from 'react-native';

/** Where the cursor stands after what was typed. The library's types leave it out. */
export function typedPlace({ nativeEvent }: TextInputChangeEvent): number | undefined {
  const { selection }: { text: string; selection?: { end: number } } = nativeEvent;
  return selection?.end;
}
