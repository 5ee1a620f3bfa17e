import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useAppSelector } from '@/core/store/store';
import { Loader } from './Loader';
import { lightColors } from '@/widgets/theme/theme';

type LoadingWrapperProps = { children?: ReactNode; loading?: boolean; renderOnlyLoading?: boolean };

/**
 * With children it dims them while they load; without, whatever lies beneath it while the app is busy.
 * Where both would show, only the app's overlay does.
 */
export function LoadingWrapper({
  children,
  loading = false,
  renderOnlyLoading = false,
}: LoadingWrapperProps) {
  const isAppBusy = useAppSelector(state => state.app.isLoading === true);
  if (renderOnlyLoading || !children) return isAppBusy && <BusyOverlay />;
  return (
    <>
      {children}
      {loading && !isAppBusy && <BusyOverlay />}
    </>
  );
}

/** Takes touches at once, and shows when the wait gets noticeable: short ones would only flicker. */
function BusyOverlay() {
  return (
    <View style={[styles.layer, styles.onTop]}>
      {/* In a browser, what is still to appear takes no touches. */}
      <Animated.View entering={lateFade} style={styles.layer}>
        <View style={[styles.layer, styles.dimmed]} testID="loading-wrapper" />
        <View style={[styles.layer, styles.spinner]} testID="loading-wrapper">
          <Loader size="large" />
        </View>
      </Animated.View>
    </View>
  );
}

const lateFade = FadeIn.delay(200).duration(150);

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  onTop: { zIndex: 9999, elevation: 9999 },
  dimmed: { backgroundColor: lightColors.black, opacity: 0.4 },
  spinner: { alignItems: 'center', justifyContent: 'center' },
});
