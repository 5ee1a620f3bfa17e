import { TextInput } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** By then the next field has the focus, if there is one. */
const FOCUS_MOVES_MS = 100;

function moveOn() {
  const left = TextInput.State.currentlyFocusedInput();
  KeyboardController.setFocusTo('next');
  setTimeout(() => {
    if (TextInput.State.currentlyFocusedInput() === left) void KeyboardController.dismiss();
  }, FOCUS_MOVES_MS);
}

/** Whether a key on the keyboard leads from field to field. */
export const hasNextKey = true;

/** For a text box whose key on the keyboard leads to the next one. After the last one, the keyboard closes. */
export const leadsToNextField = {
  returnKeyType: 'next',
  submitBehavior: 'submit',
  onSubmitEditing: moveOn,
} as const;
