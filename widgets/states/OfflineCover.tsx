import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { NoInternet } from './NoInternet';

/**
 * Covers a screen while there is no network. Use it as the last element of the home screen and of the lists that open
 * from it, but not in forms, so that enquiries can still be created offline. The covered content stays mounted, because
 * the network may return at any moment.
 */
export function OfflineCover() {
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  if (isInternetAvailable) return null;
  return (
    <View style={StyleSheet.absoluteFill}>
      <NoInternet />
    </View>
  );
}
