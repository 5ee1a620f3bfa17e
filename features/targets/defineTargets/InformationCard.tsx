import { StyleSheet, View } from 'react-native';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

export const InformationCard = ({ title }: { title: string }) => (
  <View style={styles.card}>
    <View style={styles.badge}>
      <Text color={lightColors.white} variant="h6" weight="bold">
        !
      </Text>
    </View>
    <Text style={styles.text} variant="h5">
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: space.md,
    padding: 12,
    borderRadius: corner.md,
    backgroundColor: lightColors.lightBlue,
  },
  badge: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: lightColors.primary,
  },
  text: { flex: 1 },
});
