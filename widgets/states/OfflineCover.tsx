import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { NoInternet } from './NoInternet';

/**
 * The last element of the home screen and the lists that open from it: enquiries can still be made. What lies under it
 * keeps its place, since connections come and go.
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
