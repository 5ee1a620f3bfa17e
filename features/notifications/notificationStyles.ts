import { StyleSheet } from 'react-native';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';

export const notificationStyles = StyleSheet.create({
  redDot: {
    position: 'absolute',
    left: 1,
    top: 17,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: lightColors.red,
  },
  selectAllRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderBottomWidth: 1,
    borderColor: lightColors.grey10,
  },
  checkBox: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 4,
    borderColor: lightColors.primary,
  },
  checkBoxFilled: { backgroundColor: lightColors.primary },
  dash: { width: 10, height: 2, backgroundColor: lightColors.white },
});
