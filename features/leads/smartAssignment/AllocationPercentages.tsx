import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { type DistributionRule } from '@/services/zep/smartAllocation';
import { Input } from '@/widgets/inputs/Input';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { tiersOf } from './rules';

type AllocationPercentagesProps = {
  rule: DistributionRule;
  onPercentageChange: (parts: Record<string, number>) => void;
};

/**
 * The fields for the share of the leads that each tier of people, such as seniors or juniors, gets. An emptied field
 * counts as 0, but stays empty.
 */
export function AllocationPercentages({ rule, onPercentageChange }: AllocationPercentagesProps) {
  const tiers = tiersOf(rule);
  const [texts, setTexts] = useState<Record<string, string>>(() =>
    Object.fromEntries(tiers.map(({ key, part }) => [key, String(part)])),
  );

  function enter(key: string, text: string) {
    const entered = { ...texts, [key]: text.replace(/\D/g, '') };
    setTexts(entered);
    onPercentageChange(Object.fromEntries(tiers.map(tier => [tier.key, Number(entered[tier.key])])));
  }

  return (
    <View style={styles.block}>
      <Text variant="h5" weight="bold">
        {t('smartLeadAssignment.headings.allocationRatio')}
      </Text>
      <View style={styles.tiers}>
        {tiers.map(({ key, label }) => (
          <Input
            containerStyle={styles.tier}
            key={key}
            keyboardType="numeric"
            label={label}
            onChangeText={text => enter(key, text)}
            placeholder="0"
            selectTextOnFocus
            testID={`allocation-${key}`}
            value={texts[key]}
          />
        ))}
      </View>
      <Text color={lightColors.grey3} variant="h6">
        {t('smartLeadAssignment.labels.ratioHint')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.md, paddingTop: space.md },
  tiers: { flexDirection: 'row', gap: space.md },
  tier: { flex: 1, minWidth: 0 },
});
