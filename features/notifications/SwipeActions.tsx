import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { lightColors } from '@/widgets/theme/theme';

const SWIPE_ACTION_WIDTH = 80;

/** How far the row has been dragged to the side */
type SwipeActionProps = { dragX: SharedValue<number> };

/** The symbol for deleting. It appears on the right while the row is dragged to the left. */
export function RightSwipeAction({ dragX }: SwipeActionProps) {
  const follow = useAnimatedStyle(() => ({ transform: [{ translateX: dragX.value + SWIPE_ACTION_WIDTH }] }));
  return (
    <Animated.View style={[styles.panel, styles.delete, follow]}>
      <SvgIcon color={lightColors.white} height={28} icon="DeleteIcon" width={28} />
    </Animated.View>
  );
}

/** The symbol for marking as read. It appears on the left while the row is dragged to the right. */
export function LeftSwipeAction({ dragX }: SwipeActionProps) {
  const follow = useAnimatedStyle(() => ({ transform: [{ translateX: dragX.value - SWIPE_ACTION_WIDTH }] }));
  return (
    <Animated.View style={[styles.panel, styles.markAsRead, follow]}>
      <SvgIcon color={lightColors.white} height={28} icon="Mail" width={28} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { width: SWIPE_ACTION_WIDTH, alignItems: 'center', justifyContent: 'center' },
  delete: { backgroundColor: lightColors.lightRed },
  markAsRead: { backgroundColor: lightColors.darkGreen },
});
