/** A plain text box, because the sheet's own one fails in a browser when it checks which text box has the focus. */
export { TextInput as SheetTextInput } from 'react-native';
