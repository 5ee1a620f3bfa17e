import { StyleSheet } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { Card, type CardProps } from './Card';

export const CardList = (props: CardProps) => <Card look={styles.card} {...props} />;

const styles = StyleSheet.create({
  card: {
    backgroundColor: lightColors.background7,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: lightColors.background9,
  },
});
