import { StyleSheet } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { corner, space } from '@/widgets/theme/tokens';

/** The white card of a dialog. */
export const modalStyles = StyleSheet.create({
  card: {
    backgroundColor: lightColors.white,
    borderRadius: corner.lg,
    paddingVertical: space.lg,
    paddingHorizontal: space.md,
    minWidth: 280,
    maxWidth: '90%',
  },
});
