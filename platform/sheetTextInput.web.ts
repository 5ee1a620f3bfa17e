/** The sheets' own text box asks which one has the focus, in a way that fails in a browser. */
export { TextInput as SheetTextInput } from 'react-native';
