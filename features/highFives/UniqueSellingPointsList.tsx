import { StyleSheet, View } from 'react-native';
import { type KeyFeature } from '@/services/website';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

/** Shows the selling points as cards, two in a row. */
export const UniqueSellingPointsList = ({ items }: { items: KeyFeature[] }) => (
  <View style={styles.cards}>
    {items.map(({ _id, feature }, place) => (
      <View key={_id ?? place} style={styles.card} testID="high-fives-usp-item">
        <Text weight="bold">{feature}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
  card: {
    flexGrow: 1,
    flexBasis: '45%',
    padding: space.lg,
    borderRadius: corner.md,
    backgroundColor: lightColors.lightBlue,
  },
});
