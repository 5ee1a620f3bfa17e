import { type TextInputChangeEvent } from 'react-native';

/** Returns the position of the cursor after a change. Some text boxes, such as those for numbers, don't have one. */
export function typedPlace({ target }: TextInputChangeEvent): number | undefined {
  const box: unknown = target;
  const isTextBox = box instanceof HTMLInputElement || box instanceof HTMLTextAreaElement;
  return isTextBox ? (box.selectionEnd ?? undefined) : undefined;
}
