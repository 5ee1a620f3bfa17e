import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

type TargetLinkProps = { title: string; isSet: boolean; onPress: () => void; testID: string };

/** A row with a button that shows a target, or lets the user set it if there is none yet. */
export const TargetLink = ({ title, isSet, onPress, testID }: TargetLinkProps) => (
  <View style={styles.card}>
    <Text style={styles.title} weight="bold">
      {title}
    </Text>
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.link} testID={testID}>
      <Text color={isSet ? lightColors.primary : lightColors.primaryRed} variant="h5" weight="bold">
        {t(isSet ? 'defineTargets.tabs.viewTarget' : 'defineTargets.tabs.setTarget')}
      </Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingLeft: 16,
    borderWidth: 1,
    borderColor: lightColors.background3,
    borderRadius: corner.md,
  },
  title: { flex: 1 },
  link: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
});
