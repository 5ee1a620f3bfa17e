import { TextInput } from 'react-native';

/** Tells whether typed keys go into a text box. */
export const isTextBoxFocused = () => TextInput.State.currentlyFocusedInput() !== null;
