import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { homeFigures } from '@/features/dashboard/figures/homeFigures';
import { t } from '@/i18n/i18n';
import { Figure } from '@/widgets/figures/Figure';
import { CircularProgress } from '@/widgets/states/CircularProgress';
import { Text, type TextProps } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { type Ring } from './monthRings';

type RingLook = { color: string; labelVariant?: TextProps['variant'] };
type RingPanelProps = RingLook & { title: string; rings: Ring[] };

const RADIUS = 60;
const STROKE = 12;
const RING_WIDTH = 2 * RADIUS + STROKE;
const SPACE = 20;

/** A titled panel of rings that show percentages. If there is room, it is as wide as its rings side by side. */
export const RingPanel = ({ title, rings, ...look }: RingPanelProps) => (
  <View style={[styles.panel, { flexGrow: rings.length, flexBasis: rings.length * (RING_WIDTH + SPACE) }]}>
    <Text accessibilityRole="header" style={styles.title} variant="h3" weight="bold">
      {title}
    </Text>
    <View style={styles.rings}>
      {rings.map(ring => (
        <MonthRing key={ring.testID} ring={ring} {...look} />
      ))}
    </View>
  </View>
);

function MonthRing({ ring, color, labelVariant }: RingLook & { ring: Ring }) {
  const percentage = useAppSelector(state => ring.percentage(state.dashboardScreen.targetConversionData));
  return (
    <Figure figures={homeFigures} names={ring.figures}>
      <CircularProgress
        color={color}
        label={t(ring.label)}
        percentage={percentage}
        radius={RADIUS}
        strokeWidth={STROKE}
        testID={ring.testID}
        textLabelProps={{ variant: labelVariant }}
      />
    </Figure>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    gap: 16,
    marginHorizontal: 20,
    marginTop: 20,
    paddingVertical: 16,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: lightColors.background3,
    borderRadius: 12,
  },
  title: { paddingHorizontal: 8 },
  rings: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: SPACE },
});
