import { type ViewStyle } from 'react-native';

/** A style that gives its element a class, by which the web page's style sheet knows it. */
export const webClass = (name: string): ViewStyle =>
  Object.assign<ViewStyle, object>({}, { $$css: true, [name]: name });
