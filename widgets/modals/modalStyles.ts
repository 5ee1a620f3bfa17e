import { StyleSheet } from 'react-native';
import { lightColors, screenWidth } from '@/widgets/theme/theme';

/** The white card in which dialogs stand. */
export const modalStyles = StyleSheet.create({
  card: {
    backgroundColor: lightColors.white,
    borderRadius: 15,
    paddingVertical: 20,
    paddingHorizontal: 10,
    minWidth: 280,
    maxWidth: 0.9 * screenWidth,
  },
});
