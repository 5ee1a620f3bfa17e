import { type TextInputChangeEvent } from 'react-native';

/**
 * Returns the position of the cursor after a change of the text, or undefined for text boxes without one, such as
 * number fields.
 */
export function typedPlace({ target }: TextInputChangeEvent): number | undefined {
  const box: unknown = target;
  const isTextBox = box instanceof HTMLInputElement || box instanceof HTMLTextAreaElement;
  return isTextBox ? (box.selectionEnd ?? undefined) : undefined;
}
