import { TextInput } from 'react-native';

/** Tells whether a text box has the focus. */
export const isTextBoxFocused = () => TextInput.State.currentlyFocusedInput() !== null;
