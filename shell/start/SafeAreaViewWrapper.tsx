import { usePathname } from 'expo-router';
import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isOn } from '@/core/settings/remoteSettings';
import { lightColors } from '@/widgets/theme/theme';

/** Keeps its content away from the system's bars and the camera. The area behind the navigation bar is black. */
export function SafeAreaViewWrapper({ children, style, ...rest }: ViewProps) {
  const insets = useSafeAreaInsets();
  const path = usePathname();
  // The new EMI calculator uses the whole screen, and colours the areas behind the system's bars itself.
  const isWholeScreen = path.includes('emi-calculator') && isOn('EMI_CALCULATOR_V2');
  const clear = { paddingTop: insets.top, paddingLeft: insets.left, paddingRight: insets.right };
  return (
    <View {...rest} style={[style, !isWholeScreen && clear]}>
      {children}
      {!isWholeScreen && <View style={{ height: insets.bottom, backgroundColor: lightColors.black }} />}
    </View>
  );
}
