export { GestureHandlerRootView as GestureFrame } from 'react-native-gesture-handler';
