import { StyleSheet } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { Card, type CardProps } from './Card';

export const CardContainer = (props: CardProps) => <Card look={styles.card} {...props} />;

const styles = StyleSheet.create({
  card: {
    backgroundColor: lightColors.background,
    borderRadius: 5,
    shadowColor: lightColors.typography,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.18,
    shadowRadius: 1,
    elevation: 1,
  },
});
