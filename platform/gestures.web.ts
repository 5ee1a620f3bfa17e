/** A browser's gestures need no frame around them. */
export { View as GestureFrame } from 'react-native';
