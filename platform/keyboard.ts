/** Components that make room for the phone's keyboard. */
export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardController,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
