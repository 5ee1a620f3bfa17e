import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { type LeadScoreConfiguration } from '@/services/zep/scoring';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';
import { LabelValuePairVertical } from '@/widgets/values/LabelValuePairVertical';

const edges: Partial<Record<string, string>> = {
  high: lightColors.green,
  medium: lightColors.amber,
  low: lightColors.red,
};

/** Shows which scores count as high, medium or low. Only the distributor can change these categories. */
export const ScoreCategories = ({
  categories,
}: {
  categories: NonNullable<LeadScoreConfiguration['score_categories']>;
}) => (
  <View style={styles.block}>
    <Text accessibilityRole="header" weight="bold">
      {t('leadScoreSettings.scoreCategories.title')}
    </Text>
    <Text color={lightColors.grey3} variant="h6">
      {t('leadScoreSettings.scoreCategories.readOnly')}
    </Text>
    {categories.map(({ category_id: id, label, min_score, max_score }) => (
      <View
        key={id}
        style={[styles.category, { borderLeftColor: edges[id] ?? lightColors.grey6 }]}
        testID={`score-category-${id}`}
      >
        <Fact label={t('leadScoreSettings.scoreCategories.categoryLabel')} value={label} />
        <Fact label={t('leadScoreSettings.scoreCategories.minScore')} value={String(min_score)} />
        <Fact label={t('leadScoreSettings.scoreCategories.maxScore')} value={String(max_score)} />
      </View>
    ))}
  </View>
);

const Fact = ({ label, value }: { label: string; value: string }) => (
  <LabelValuePairVertical containerStyle={styles.fact} label={label} value={value} />
);

const styles = StyleSheet.create({
  block: { gap: space.md },
  category: {
    flexDirection: 'row',
    gap: space.md,
    padding: space.md,
    borderWidth: 1,
    borderLeftWidth: 5,
    borderColor: lightColors.background3,
    borderRadius: corner.sm,
  },
  fact: { flex: 1, gap: 2 },
});
