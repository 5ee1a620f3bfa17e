import { type TextInputChangeEvent } from 'react-native';

/**
 * Returns the position of the cursor after a change of the text. React Native reports this position, but its types
 * don't contain it.
 */
export function typedPlace({ nativeEvent }: TextInputChangeEvent): number | undefined {
  const { selection }: { text: string; selection?: { end: number } } = nativeEvent;
  return selection?.end;
}
