import { useRef, useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** How far the finger goes before it counts as scrolling that way. */
const noticeable = 12;

/**
 * A header that lies over the top of a list: it makes room on the way down and is back on the way up. Its lower part may
 * stay in sight.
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
    // While another screen covers it, it has none.
    if (layout.height > 0) setHeight(layout.height);
  }

  function onHidingPartLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.height > 0) hidingHeight.current = layout.height;
  }

  /** For a field in it that gets the focus by a key. */
  const show = () => moveTo(0);

  return { height, style, followScroll, onLayout, onHidingPartLayout, show };
}
