import { type ViewStyle } from 'react-native';

/** Returns a style that adds a CSS class to the element. So far, no style sheet has rules for these classes. */
export const webClass = (name: string): ViewStyle =>
  Object.assign<ViewStyle, object>({}, { $$css: true, [name]: name });
