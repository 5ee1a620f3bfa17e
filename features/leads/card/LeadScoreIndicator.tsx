import { StyleSheet, View } from 'react-native';
import { CircularProgress } from '@/widgets/states/CircularProgress';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { leadScoreProgressColorByCategory } from './scoreColor';

type LeadScoreIndicatorProps = { score: number; categoryLabel?: string; scoreCategory?: string };

export function LeadScoreIndicator({ score, categoryLabel, scoreCategory }: LeadScoreIndicatorProps) {
  const color = leadScoreProgressColorByCategory(scoreCategory, lightColors);
  return (
    <View style={styles.column} testID="lead-score">
      <CircularProgress
        backgroundColor={lightColors.grey10}
        color={color}
        customContentInsideTheCircularProgress={
          <Text color={color} variant="h5" weight="bold">
            {score}
          </Text>
        }
        fillColor="transparent"
        percentage={score}
        radius={21}
        strokeWidth={6}
      />
      {!!categoryLabel && (
        <Text color={lightColors.typographyLightGrey} style={styles.label} variant="h6" weight="bold">
          {categoryLabel}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 2 },
  label: { textAlign: 'center' },
});
