import { StyleSheet, View } from 'react-native';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { lightColors } from '@/widgets/theme/theme';

type WarningDiamondProps = {
  size?: number;
  iconSize?: number;
  backgroundColor?: string;
  iconColor?: string;
  testID?: string;
};

/** An exclamation mark on a diamond. It shows that something still has to be done. */
export const WarningDiamond = ({
  size = 15,
  iconSize = 11,
  backgroundColor = lightColors.primaryRed,
  iconColor = lightColors.background,
  testID,
}: WarningDiamondProps) => (
  <View style={[styles.box, { width: size, height: size }]} testID={testID}>
    <View style={[styles.diamond, { backgroundColor, borderRadius: size * 0.2 }]} />
    <ExpoIcons
      color={iconColor}
      iconName="exclamation"
      iconSize={iconSize}
      iconType="FontAwesome6"
      testID="exclamation-warning-icon"
    />
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  diamond: { ...StyleSheet.absoluteFill, transform: [{ rotate: '45deg' }] },
});
