import { type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

type SwipeAreaProps = ViewProps & {
  /** The direction is 1 for forwards and -1 for backwards. */
  onSwipe: (direction: 1 | -1) => void;
  children: ReactNode;
};

const SLOP = 15;
const SWIPE = 50;

/** Reports swipes to the left and right, while its content still scrolls up and down. */
export function SwipeArea({ onSwipe, ...area }: SwipeAreaProps) {
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) > SWIPE) onSwipe(translationX < 0 ? 1 : -1);
    });
  return (
    // Without `touchAction`, a swipe would make browsers go back a page.
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View {...area} />
    </GestureDetector>
  );
}
