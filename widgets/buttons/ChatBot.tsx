import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { openInAppBrowser } from '@/platform/inAppBrowser';
import { ExpoIcons } from '@/widgets/theme/ExpoIcons';
import { Pressable } from '@/widgets/theme/Pressable';
import { lightColors } from '@/widgets/theme/theme';
import { chatUrl } from './chatUrl';

type ChatBotProps = {
  /** Distance from the bottom edge of the parent. As with `right`, 0 means the default distance. */
  bottom?: number;
  right?: number;
  tabBarEnabled?: boolean;
  testID?: string;
};

const spring = { duration: 1000, dampingRatio: 0.6 };

/**
 * A floating button that opens the dealer's chat assistant. If it covers something, the user can drag it up, down or to
 * the other side.
 */
export function ChatBot({
  bottom = 25,
  right = 15,
  tabBarEnabled = false,
  testID = 'chat-bot-button',
}: ChatBotProps) {
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const idToken = useAppSelector(state => state.auth.idToken);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }] }));
  const dragStart = useSharedValue({ x: 0, y: 0 });
  const isDragged = useSharedValue(false);

  const returnToCorner = useCallback(() => {
    x.set(0);
    y.set(0);
  }, [x, y]);
  useFocusEffect(returnToCorner);

  const url = chatUrl(getValueFromGrowthBook('CHAT_BOT_URL'), idToken);
  if (!url || !isInternetAvailable || !isOn('CHAT_BOT')) return null;

  async function openChat(page: string) {
    // Ignore the end of a drag, which a browser also reports as a click.
    if (isDragged.get()) return;
    try {
      await openInAppBrowser(page);
    } catch (error) {
      console.warn('The chat page could not be opened:', error instanceof Error ? error.name : 'unknown');
    }
  }

  const drag = Gesture.Pan()
    .runOnJS(true)
    .onStart(() => {
      isDragged.set(true);
      dragStart.set({ x: x.get(), y: y.get() });
    })
    .onUpdate(({ absoluteY, translationX, translationY }) => {
      const { height } = Dimensions.get('window');
      x.set(dragStart.get().x + translationX);
      const isInBand = absoluteY > 0.18 * height && absoluteY < (tabBarEnabled ? 0.83 : 0.9) * height;
      if (isInBand) y.set(dragStart.get().y + translationY);
    })
    .onEnd(({ absoluteX }) => {
      const { width } = Dimensions.get('window');
      x.set(withSpring(absoluteX > width / 2 ? 0 : -0.76 * width, spring));
    })
    .onFinalize(() => setTimeout(() => isDragged.set(false)));

  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.frame, { bottom: bottom || 25, right: right || 15 }, moved]}>
        <Pressable
          accessibilityLabel={t('common.actions.openChat')}
          onPress={() => void openChat(url)}
          style={styles.button}
          testID={testID}
        >
          <ExpoIcons
            color={lightColors.white}
            iconName="chatbox-ellipses-outline"
            iconSize={30}
            iconType="Ionicons"
          />
        </Pressable>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', zIndex: 100 },
  button: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 5,
    borderRadius: 30,
    backgroundColor: lightColors.primary,
    shadowColor: lightColors.black,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.22,
    shadowRadius: 2.22,
    elevation: 3,
    zIndex: 100,
  },
});
