/*
 * Draws one lead assignment rule as a card: an optional control at the start, the name and
 * description, a switch, and optional settings below. The card keeps no state of its own. Its
 * parent decides `enabled`, and a press on the switch only reports the rule's id through
 * `onToggle`.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardContainer } from '@/widgets/cards/CardContainer';
import { ToggleButton } from '@/widgets/inputs/ToggleButton';
import { LayoutAnimatedView } from '@/widgets/layout/LayoutAnimatedView';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

type RuleCardProps = {
  /**
   * Only the id is required. If the name is absent or empty, the id takes its place, both as the
   * title and as the accessibility label of the switch.
   */
  rule: { ruleId: string; ruleName?: string; description?: string };
  enabled: boolean;
  /**
   * Gets the id of the rule, so that a list can pass the same handler to all its cards.
   */
  onToggle: (ruleId: string) => void;
  /** Shown before the rule's name and description */
  priority?: ReactNode;
  /** Further settings, which are shown while the rule applies */
  children?: ReactNode;
};

/** A rule with its switch. When the rule is moved, the card glides to its new place. */
export function RuleCard({ rule, enabled, onToggle, priority, children }: RuleCardProps) {
  const { ruleId, ruleName, description } = rule;
  return (
    <LayoutAnimatedView>
      <CardContainer containerStyle={styles.card} testID={`rule-card-${ruleId}`} useView>
        <View style={styles.line}>
          {priority}
          <View style={[globalStyles.fill, styles.texts]}>
            <Text weight="bold">{ruleName || ruleId}</Text>
            <Text color={lightColors.grey3} variant="h5">
              {description ?? ''}
            </Text>
          </View>
          <ToggleButton
            accessibilityLabel={ruleName || ruleId}
            onToggleClick={() => onToggle(ruleId)}
            testID={`rule-switch-${ruleId}`}
            value={enabled}
          />
        </View>
        {children}
      </CardContainer>
    </LayoutAnimatedView>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 0, padding: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  texts: { gap: space.sm },
});
