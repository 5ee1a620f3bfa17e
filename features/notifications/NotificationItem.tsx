import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { getFormattedDateTimeWithoutConvertingTimeZone } from '@/core/dates/dates';
import { t } from '@/i18n/i18n';
import { type NotificationRow } from '@/services/zep/notifications';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { space } from '@/widgets/theme/tokens';
import { notificationStyles } from './notificationStyles';
import { LeftSwipeAction, RightSwipeAction } from './SwipeActions';

type NotificationItemProps = {
  item: NotificationRow;
  isSelected: boolean;
  /** Whether the notification can be swiped and selected */
  actionsEnabled: boolean;
  onPress: (item: NotificationRow) => void;
  onLongPress: (id: string) => void;
  onSwipeDelete: (item: NotificationRow) => void;
  onSwipeMarkAsRead: (item: NotificationRow) => void;
};

const SWIPED_FAR_ENOUGH = 80;

/** The names of the two swipe actions. Screen readers offer the actions under these names to people who can't swipe. */
const swipesByName = () => [
  { name: 'delete', label: t('notifications.actions.delete') },
  { name: 'markAsRead', label: t('notifications.actions.markAsRead') },
];

/** A notification. Swiping it to the left deletes it, swiping it to the right marks it as read. */
export const NotificationItem = memo(function NotificationItem({
  item,
  isSelected,
  actionsEnabled,
  onPress,
  onLongPress,
  onSwipeDelete,
  onSwipeMarkAsRead,
}: NotificationItemProps) {
  const swipeable = useRef<SwipeableMethods>(null);
  const isSwiped = useRef(false);
  const fullHeight = useRef(0);
  const opacity = useSharedValue(1);
  const height = useSharedValue<number | undefined>(undefined);
  const folding = useAnimatedStyle(() => ({ opacity: opacity.value, height: height.value }));

  function foldAway() {
    opacity.set(withTiming(0, { duration: 250 }));
    if (!fullHeight.current) return;
    height.set(fullHeight.current);
    height.set(withTiming(0, { duration: 300 }));
  }

  function finishSwipe(direction: `${'left' | 'right'}`) {
    if (direction === 'left') {
      onSwipeDelete(item);
      foldAway();
    } else {
      onSwipeMarkAsRead(item);
      setTimeout(() => swipeable.current?.close(), 100);
    }
  }

  const startSwipe = () => (isSwiped.current = true);
  /**
   * Ends the swipe after a short delay. Browsers also report the end of a swipe as a click, which must not open the
   * notification.
   */
  const endSwipe = () => setTimeout(() => (isSwiped.current = false));

  return (
    <Animated.View
      onLayout={({ nativeEvent }) => (fullHeight.current ||= nativeEvent.layout.height)}
      style={[styles.frame, folding]}
    >
      <Swipeable
        enabled={actionsEnabled}
        friction={1.2}
        leftThreshold={SWIPED_FAR_ENOUGH}
        onSwipeableCloseStartDrag={startSwipe}
        onSwipeableOpen={finishSwipe}
        onSwipeableOpenStartDrag={startSwipe}
        onSwipeableWillClose={endSwipe}
        onSwipeableWillOpen={endSwipe}
        overshootFriction={4}
        overshootLeft={false}
        ref={swipeable}
        renderLeftActions={(_, dragX) => actionsEnabled && <LeftSwipeAction dragX={dragX} />}
        renderRightActions={(_, dragX) => actionsEnabled && <RightSwipeAction dragX={dragX} />}
        rightThreshold={SWIPED_FAR_ENOUGH}
      >
        <Pressable
          accessibilityActions={actionsEnabled ? swipesByName() : undefined}
          accessibilityState={{ selected: isSelected }}
          delayLongPress={500}
          onAccessibilityAction={({ nativeEvent }) =>
            finishSwipe(nativeEvent.actionName === 'delete' ? 'left' : 'right')
          }
          onLongPress={actionsEnabled ? () => !isSwiped.current && onLongPress(item._id) : undefined}
          onPress={() => !isSwiped.current && onPress(item)}
          style={[styles.row, isSelected && styles.selected]}
          testID="notification-item"
        >
          {item.is_read === 0 && (
            <View style={notificationStyles.redDot} testID="notification-item-red-dot" />
          )}
          <Text testID="notification-item-title" weight="bold">
            {item.title}
          </Text>
          <Text testID="notification-item-description" variant="h5">
            {item.description}
          </Text>
          <Text color={lightColors.grey3} testID="notification-item-date" variant="h6">
            {getFormattedDateTimeWithoutConvertingTimeZone(item.created_on, 'DATE_WITH_TIME')}
          </Text>
        </Pressable>
      </Swipeable>
      <NotificationItemSeparator />
    </Animated.View>
  );
});

const NotificationItemSeparator = () => <View style={globalStyles.seperator} />;

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  row: {
    gap: space.sm,
    paddingHorizontal: space.md,
    paddingVertical: space.md,
    backgroundColor: lightColors.white,
  },
  selected: { backgroundColor: lightColors.lightBlue },
});
