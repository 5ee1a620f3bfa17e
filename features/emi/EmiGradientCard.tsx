import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { LinearGradient, Polygon, Rect, Stop } from 'react-native-svg';
import { t, type TextKey } from '@/i18n/i18n';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';
import { AnimatedRollingNumber } from './AnimatedRollingNumber';
import { type EmiResult } from './emiCalculation';
import { money } from './money';

export function EmiGradientCard({ result }: { result: EmiResult }) {
  const ground = useId();
  const items: [TextKey, string][] = [
    // On this card, "principal amount" is the vehicle's cost, and "loan amount" the part of it that is financed.
    ['emiCalculator.headings.principalAmount', money(result.loanAmount)],
    ['emiCalculator.headings.loanAmount', money(result.principalAmount)],
    ['emiCalculator.headings.tenures', result.tenureDisplay],
    ['emiCalculator.headings.interestRate', result.interestRateDisplay],
  ];
  return (
    <View style={styles.card} testID="emi-card">
      <View style={styles.ground}>
        <Svg height="100%" preserveAspectRatio="none" viewBox="0 0 100 100" width="100%">
          <LinearGradient id={ground} x1="0" x2="1" y1="0" y2="1">
            <Stop offset="0" stopColor={lightColors.primary8} />
            <Stop offset="1" stopColor={lightColors.primary} />
          </LinearGradient>
          <Rect fill={`url(#${ground})`} height="100" width="100" />
          <Polygon fill={lightColors.white} fillOpacity={0.05} points="45,0 65,0 40,100 20,100" />
          <Polygon fill={lightColors.white} fillOpacity={0.05} points="75,0 100,0 75,100 50,100" />
        </Svg>
      </View>
      <Text color={lightColors.white} style={styles.caption} variant="h6">
        {t('emiCalculator.headings.emiPerMonth')}
      </Text>
      <AnimatedRollingNumber
        color={lightColors.white}
        showCurrency
        useCountryFormat
        value={result.emiPerMonth}
        variant="h0"
      />
      <View style={styles.items}>
        {items.map(([caption, value]) => (
          <View key={caption} style={styles.item}>
            <Text color={lightColors.white} style={styles.caption} variant="h7">
              {t(caption)}
            </Text>
            <Text color={lightColors.white} variant="h5" weight="bold">
              {value}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.sm, padding: space.lg, borderRadius: corner.lg, overflow: 'hidden' },
  ground: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  caption: { opacity: 0.8 },
  items: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.md, paddingTop: space.md },
  item: { width: '50%', gap: 2 },
});
