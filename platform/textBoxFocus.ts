import { TextInput } from 'react-native';

/** Whether keys of the keyboard go into a text box. */
export const isTextBoxFocused = () => TextInput.State.currentlyFocusedInput() !== null;
