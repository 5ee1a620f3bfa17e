import { useWindowDimensions } from 'react-native';
import { layoutOfWindow } from './responsiveSize';

export const useResponsiveLayout = () => layoutOfWindow(useWindowDimensions());
