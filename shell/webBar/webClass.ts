import { type ViewStyle } from 'react-native';

/** Returns a style that gives its element a CSS class, which the web page's style sheet uses. */
export const webClass = (name: string): ViewStyle =>
  Object.assign<ViewStyle, object>({}, { $$css: true, [name]: name });
