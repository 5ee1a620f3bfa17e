import { useRef, useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Distance that the user must scroll in one direction before the header hides or returns. */
const noticeable = 12;

/**
 * A header that covers the top of a list. It hides when the user scrolls down and returns when they scroll up. Its
 * lower part may stay visible.
 */
export function useHidingHeader() {
  const [height, setHeight] = useState(0);
  const hidingHeight = useRef(0);
  const turningPoint = useRef(0);
  const shift = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: shift.value }] }));

  const moveTo = (place: number) => shift.set(withTiming(place, { duration: 200 }));

  function followScroll(y: number) {
    if (y > height && Math.abs(y - turningPoint.current) < noticeable) return;
    const isHidden = y > height && y > turningPoint.current;
    turningPoint.current = y;
    moveTo(isHidden ? -hidingHeight.current : 0);
  }

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // The height is 0 while another screen covers the header.
    if (layout.height > 0) setHeight(layout.height);
  }

  function onHidingPartLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.height > 0) hidingHeight.current = layout.height;
  }

  /** Shows the whole header, for example when a field in it gets the focus by keyboard. */
  const show = () => moveTo(0);

  return { height, style, followScroll, onLayout, onHidingPartLayout, show };
}
