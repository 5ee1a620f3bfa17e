import { type ViewStyle } from 'react-native';

/** Returns a style that adds a CSS class to the element, for the rules in the web page's own style sheet. */
export const webClass = (name: string): ViewStyle =>
  Object.assign<ViewStyle, object>({}, { $$css: true, [name]: name });
