import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { type RecommendedAction } from '@/services/zep/scoring';
import { Button } from '@/widgets/buttons/Button';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { signal, space } from '@/widgets/theme/tokens';
import { getRecommendedActionsLabelKey } from './leadScoreRules';

type ActionCardProps = {
  action: RecommendedAction;
  /** Called with the action's `parameter_id` */
  onCtaPress: (parameterId: string) => void;
};

/** An action that raises the lead score. It is shown as done, or with a button to do it. */
export const ActionCard = memo(function ActionCard({ action, onCtaPress }: ActionCardProps) {
  const { parameter_id: id, weightage } = action;
  const isDone = action.completed === true;
  const label = isDone ? undefined : getRecommendedActionsLabelKey(id);
  const gain = isDone ? action.score_increase : weightage;
  const gainColor = isDone ? signal.fine : lightColors.grey3;
  return (
    <View style={styles.row} testID={`recommended-action-${id}`}>
      <ExpoIcons
        color={isDone ? signal.fine : lightColors.grey6}
        iconName={isDone ? 'checkmark-circle' : 'ellipse-outline'}
        iconSize={24}
        iconType="Ionicons"
      />
      <View style={styles.texts}>
        <Text
          color={isDone ? lightColors.grey3 : lightColors.typographyDarkGrey}
          numberOfLines={2}
          style={isDone && styles.struck}
          weight="bold"
        >
          {action.name}
        </Text>
        <Text color={lightColors.grey3} numberOfLines={2} variant="h5">
          {action.action_description}
        </Text>
        <View style={styles.foot}>
          {!!label && (
            <Button
              buttonRounded="sm"
              labelProps={{ variant: 'h5' }}
              onPress={() => onCtaPress(id)}
              testID={`recommended-action-${id}-button`}
            >
              {t(label)}
            </Button>
          )}
          {isDone && <Fact color={signal.fine} icon="check" text={t('leadScore.headings.done')} />}
          {weightage > 0 && (
            <Fact color={gainColor} icon="trending-up" text={`+${gain} ${t('leadScore.headings.score')}`} />
          )}
        </View>
      </View>
    </View>
  );
});

const Fact = ({ icon, text, color }: { icon: string; text: string; color: string }) => (
  <View style={styles.fact}>
    <ExpoIcons color={color} iconName={icon} iconSize={14} iconType="FeatherIcons" />
    <Text color={color} variant="h6">
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: space.md,
    paddingVertical: space.md,
    borderBottomWidth: 1,
    borderBottomColor: lightColors.background3,
  },
  texts: { flex: 1, gap: space.sm },
  struck: { textDecorationLine: 'line-through' },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.md, paddingTop: space.sm },
  fact: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
