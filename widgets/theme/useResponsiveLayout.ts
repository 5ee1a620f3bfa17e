import { useWindowDimensions } from 'react-native';
import { layoutOfWindow } from './responsiveSize';

export const useResponsiveLayout = () => layoutOfWindow(useWindowDimensions());

/** Whether this is a phone that lies on its side: there is no height to give away. */
export const useIsLow = () => useWindowDimensions().height < 500;
