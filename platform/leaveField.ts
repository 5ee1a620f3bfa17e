import { Keyboard } from 'react-native';

/**
 * Takes the focus from the current field. Buttons call this when they are touched: on a phone the field would keep the
 * focus, and forms check a text only when its field loses it.
 */
export const leaveField = () => Keyboard.dismiss();
