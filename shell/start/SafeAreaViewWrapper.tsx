import { usePathname } from 'expo-router';
import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isOn } from '@/core/settings/remoteSettings';
import { lightColors } from '@/widgets/theme/theme';

/** Keeps its content clear of the system's bars and the camera's cutout. The navigation bar has a black background. */
export function SafeAreaViewWrapper({ children, style, ...rest }: ViewProps) {
  const insets = useSafeAreaInsets();
  const path = usePathname();
  // The calculator colours the areas behind the system bars itself.
  const isWholeScreen = path.includes('emi-calculator') && isOn('EMI_CALCULATOR_V2');
  const clear = { paddingTop: insets.top, paddingLeft: insets.left, paddingRight: insets.right };
  return (
    <View {...rest} style={[style, !isWholeScreen && clear]}>
      {children}
      {!isWholeScreen && <View style={{ height: insets.bottom, backgroundColor: lightColors.black }} />}
    </View>
  );
}
