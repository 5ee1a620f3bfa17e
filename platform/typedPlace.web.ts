import { type TextInputChangeEvent } from 'react-native';

/** Where the cursor stands after what was typed. Some boxes, such as those for numbers, don't tell. */
export function typedPlace({ target }: TextInputChangeEvent): number | undefined {
  const box: unknown = target;
  const isTextBox = box instanceof HTMLInputElement || box instanceof HTMLTextAreaElement;
  return isTextBox ? (box.selectionEnd ?? undefined) : undefined;
}
