import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store/store';
import { NoInternet } from './NoInternet';

/**
 * Covers a screen while there is no network. It is the last element of the home screen and the lists that open from it,
 * but of no form, so that enquiries can still be created. The content beneath it stays in place, because connections
 * come and go.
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
