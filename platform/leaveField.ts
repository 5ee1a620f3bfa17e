import { Keyboard } from 'react-native';

/**
 * For buttons, when they are touched. On a phone the field in use would keep the focus, and forms check what was typed
 * when a field is left.
 */
export const leaveField = () => Keyboard.dismiss();
