import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePart } from '@/core/screen/screenStore';
import { useAppSelector } from '@/core/store/store';
import { GoogleMapButton } from '@/widgets/media/GoogleMapButton';
import { type AddressForm } from './addressForm';
import { convertGoogleAddressResponseToAddressData } from './pickedAddress';
import { useAddressMap } from './useAddressMap';

/**
 * A button that fills in an address from a place on the map. Until it is known whether the map can be used, an empty
 * space of the same height is shown, so that the fields below don't move.
 */
export function AddressMapLink({ address, testID }: { address: AddressForm; testID: string }) {
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const isGoogleMapEnabled = usePart(address.map, state => state.isUsable);
  useEffect(() => {
    if (isInternetAvailable) void address.offerMap();
  }, [address, isInternetAvailable]);
  const openMap = useAddressMap(
    place => void address.onGoogleZipCodeChange(convertGoogleAddressResponseToAddressData(place)),
  );
  if (isGoogleMapEnabled === undefined) return <View style={styles.place} />;
  return (
    <GoogleMapButton
      addressInformation={{ isGoogleMapEnabled }}
      navigateToAddressPage={openMap}
      testID={testID}
      type="ADDRESS"
    />
  );
}

const styles = StyleSheet.create({ place: { height: 44 } });
