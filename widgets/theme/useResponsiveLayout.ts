import { useWindowDimensions } from 'react-native';
import { layoutOfWindow } from './responsiveSize';

export const useResponsiveLayout = () => layoutOfWindow(useWindowDimensions());

/** Tells whether the window is so low that screens must save height, like that of a phone in landscape. */
export const useIsLow = () => useWindowDimensions().height < 500;
