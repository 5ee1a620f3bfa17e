/** A plain view, because gestures need no wrapper in a browser. */
export { View as GestureFrame } from 'react-native';
