import { StyleSheet, View } from 'react-native';
import { useFeatureDisabled } from '@/core/settings/featureGates';
import { homeFigures, useCount } from '@/features/dashboard/figures/homeFigures';
import { t } from '@/i18n/i18n';
import { Figure } from '@/widgets/figures/Figure';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type DashboardTile } from './dashboardTiles';

type CountTileProps = { tile: DashboardTile; width: number };

export function CountTile({ tile, width }: CountTileProps) {
  const count = useCount(tile.figure);
  const isLocked = useFeatureDisabled(tile.gate);
  const color = isLocked ? lightColors.black : lightColors.white;
  return (
    <Pressable
      disabled={isLocked}
      onPress={tile.onPress}
      style={[styles.tile, { width }, isLocked && styles.locked]}
      testID={tile.testID}
    >
      <View style={styles.top}>
        <Figure figures={homeFigures} names={[tile.figure]}>
          <Text color={color} fontSize={30} numberOfLines={1} weight="bold">
            {count}
          </Text>
        </Figure>
        <ExpoIcons color={color} iconName="arrow-up-right" iconSize={20} iconType="FeatherIcons" />
      </View>
      <View style={styles.bottom}>
        <View style={styles.icon}>
          <ExpoIcons color={lightColors.primary} {...tile.icon} iconSize={13} />
        </View>
        <Text adjustsFontSizeToFit color={color} numberOfLines={2} style={styles.title} variant="h5">
          {t(tile.title)}
        </Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    minHeight: 110,
    justifyContent: 'space-between',
    gap: 12,
    padding: 14,
    borderRadius: 12,
    backgroundColor: lightColors.primary,
  },
  locked: { backgroundColor: lightColors.background2, opacity: 0.3 },
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: lightColors.white,
  },
  title: { flex: 1 },
});
