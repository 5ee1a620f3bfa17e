import { StyleSheet, View } from 'react-native';
import { type FilterRule } from '@/services/zep/smartAllocation';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type PriorityProps = {
  rule: FilterRule;
  /** Missing if the rule can't be moved any further in this direction */
  onMoveUp?: (ruleId: string) => void;
  onMoveDown?: (ruleId: string) => void;
};

/** Shows a rule's priority, with arrows that move the rule up or down. */
export const Priority = ({ rule: { ruleId, priority }, onMoveUp, onMoveDown }: PriorityProps) => (
  <View style={styles.column}>
    <Arrow icon="chevron-up" id={`move-up-${ruleId}`} onPress={onMoveUp && (() => onMoveUp(ruleId))} />
    <View style={styles.badge}>
      <Text color={lightColors.white} variant="h6">
        {priority}
      </Text>
    </View>
    <Arrow
      icon="chevron-down"
      id={`move-down-${ruleId}`}
      onPress={onMoveDown && (() => onMoveDown(ruleId))}
    />
  </View>
);

type ArrowProps = { icon: 'chevron-up' | 'chevron-down'; id: string; onPress?: () => void };

const Arrow = ({ icon, id, onPress }: ArrowProps) => (
  <View style={styles.arrow}>
    {onPress && (
      <Pressable accessibilityLabel={icon.slice(8)} accessibilityRole="button" onPress={onPress} testID={id}>
        <View style={styles.arrow}>
          <ExpoIcons color={lightColors.primary} iconName={icon} iconSize={24} iconType="Ionicons" />
        </View>
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  arrow: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
  badge: {
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: lightColors.primary,
  },
});
