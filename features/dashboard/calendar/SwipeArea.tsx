import { type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

type SwipeAreaProps = ViewProps & {
  /** 1 is ahead. */
  onSwipe: (direction: 1 | -1) => void;
  children: ReactNode;
};

const SLOP = 15;
const SWIPE = 50;

/** Tells of swipes to the side, while what it holds scrolls up and down. */
export function SwipeArea({ onSwipe, ...area }: SwipeAreaProps) {
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) > SWIPE) onSwipe(translationX < 0 ? 1 : -1);
    });
  return (
    // Browsers would go back a page.
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View {...area} />
    </GestureDetector>
  );
}
