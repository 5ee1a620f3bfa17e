import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '@/core/screen/toast';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { useAppSelector } from '@/core/store/store';
import { fetchPostalCodes } from '@/services/masters/addresses';
import { GoogleMapButton } from '@/widgets/media/GoogleMapButton';
import { type AddressForm } from './addressForm';
import { convertGoogleAddressResponseToAddressData } from './pickedAddress';
import { useAddressMap } from './useAddressMap';

/** Whether a place of the map can be turned into the levels of an address: its postal code leads to them. */
async function getAddressLevel5Data(): Promise<boolean> {
  if (getValueFromGrowthBook('ADDRESS_LEVEL_CONFIG').length === 0) return false;
  const result = await fetchPostalCodes();
  if (result.error) toast.error(result.message);
  return !result.error && !!result.data?.length;
}

/** Fills an address from a place on the map. Its place is kept free until it is known to work. */
export function AddressMapLink({ address, testID }: { address: AddressForm; testID: string }) {
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const [isGoogleMapEnabled, setGoogleMapEnabled] = useState(false);
  const [isAnswered, setIsAnswered] = useState(false);
  useEffect(() => {
    if (!isInternetAvailable || isGoogleMapEnabled) return;
    void getAddressLevel5Data().then(isEnabled => {
      setGoogleMapEnabled(isEnabled);
      setIsAnswered(true);
    });
  }, [isInternetAvailable, isGoogleMapEnabled]);
  const openMap = useAddressMap(
    place => void address.onGoogleZipCodeChange(convertGoogleAddressResponseToAddressData(place)),
  );
  if (!isAnswered) return <View style={styles.place} />;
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
