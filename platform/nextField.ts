import { TextInput } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/**
 * Time for the focus to move to the next field. If it hasn't moved by then, there is no next field, and the keyboard
 * closes.
 */
const FOCUS_MOVES_MS = 300;

function moveOn() {
  const left = TextInput.State.currentlyFocusedInput();
  KeyboardController.setFocusTo('next');
  setTimeout(() => {
    if (TextInput.State.currentlyFocusedInput() === left) void KeyboardController.dismiss();
  }, FOCUS_MOVES_MS);
}

/** Whether the on-screen keyboard has a key that moves to the next field. */
export const hasNextKey = true;

/**
 * Props of a text box whose keyboard has a key that moves to the next text box. In the last text box, this key closes
 * the keyboard.
 */
export const leadsToNextField = {
  returnKeyType: 'next',
  submitBehavior: 'submit',
  onSubmitEditing: moveOn,
} as const;
