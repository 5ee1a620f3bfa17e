import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ExpoIcons, type ExpoIconType } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type TabBarIconProps = { label: string; color: string; icon: string; iconType: ExpoIconType };

export function TabBarIcon({ label, color, icon, iconType }: TabBarIconProps) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.tab}>
      <View style={styles.icon}>
        <ExpoIcons color={color} iconName={icon} iconSize={24} iconType={iconType} />
      </View>
      <Text
        adjustsFontSizeToFit
        color={color}
        // Use two lines only for several words. A single word must shrink instead, otherwise it would be broken apart.
        numberOfLines={label.includes(' ') ? 2 : 1}
        style={[styles.label, { maxWidth: width / 5 - 2 }]}
        variant="h6"
      >
        {label}
      </Text>
    </View>
  );
}

/** The raised button in the middle of the tab bar. It creates an enquiry. */
export const CreateEnquiryIcon = ({ icon, iconType }: Pick<TabBarIconProps, 'icon' | 'iconType'>) => (
  <View style={[styles.disc, styles.ground]}>
    <View style={[styles.disc, styles.halo]} />
    <View style={[styles.disc, styles.button]}>
      <ExpoIcons color={lightColors.white} iconName={icon} iconSize={24} iconType={iconType} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  tab: { alignItems: 'center', gap: 4 },
  // All icons get the same height, because icons of the same size have different heights in different icon sets.
  icon: { height: 26, justifyContent: 'center' },
  label: { textAlign: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center' },
  ground: { width: 80, height: 80, marginBottom: 30, borderRadius: 40, backgroundColor: lightColors.white },
  halo: {
    position: 'absolute',
    width: 72,
    height: 72,
    borderRadius: 36,
    backgroundColor: lightColors.primaryRed,
    opacity: 0.2,
  },
  button: { width: 64, height: 64, borderRadius: 32, backgroundColor: lightColors.primaryRed },
});
