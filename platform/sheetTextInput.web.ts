/**
 * A plain text box, because the text box of the bottom sheet library throws an error in a browser when it checks the
 * focus.
 */
export { TextInput as SheetTextInput } from 'react-native';
