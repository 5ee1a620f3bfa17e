import { useNavigationContainerRef } from 'expo-router';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { SECOND_TAP_MS } from '@/widgets/buttons/SecondTapGuard';
import { globalStyles } from '@/widgets/theme/globalStyles';

/** Two quick taps lie no further apart. */
const REACH = 36;

/**
 * Covers the spot of a tap that has brought another screen, for a moment: a second one would press what nobody has seen
 * there. Taps elsewhere are meant.
 */
export function SecondTapLid({ children }: PropsWithChildren) {
  const navigation = useNavigationContainerRef();
  const lastTap = useRef({ x: 0, y: 0, at: 0 });
  const [covered, setCovered] = useState<{ x: number; y: number; at: number }>();

  useEffect(
    () =>
      navigation.addListener('state', () => {
        if (Date.now() - lastTap.current.at < SECOND_TAP_MS) setCovered(lastTap.current);
      }),
    [navigation],
  );
  useEffect(() => {
    if (!covered) return undefined;
    const timer = setTimeout(() => setCovered(undefined), covered.at + SECOND_TAP_MS - Date.now());
    return () => clearTimeout(timer);
  }, [covered]);

  function noteTap({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
    lastTap.current = { x, y, at: Date.now() };
    return false; // It goes to what was tapped.
  }
  return (
    <View onStartShouldSetResponderCapture={noteTap} style={globalStyles.fill}>
      {children}
      {covered && <View style={[styles.lid, { left: covered.x - REACH, top: covered.y - REACH }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  lid: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
