import { useWindowDimensions } from 'react-native';
import { layoutOfWindow } from './responsiveSize';

export const useResponsiveLayout = () => layoutOfWindow(useWindowDimensions());

/** Tells whether the window is so low that screens must save height, like that of a phone in landscape. */
export const useIsLow = () => useWindowDimensions().height < 500;

/**
 * Tells whether two things should stand side by side instead of one below the other. In a low window this saves height,
 * but only if the window is at least `widthOfBoth` wide.
 */
export function useIsSideBySide(widthOfBoth: number): boolean {
  const { width } = useWindowDimensions();
  return useIsLow() && width >= widthOfBoth;
}
