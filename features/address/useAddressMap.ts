import { router } from 'expo-router';
import { useState } from 'react';
import { toast } from '@/core/screen/toast';
import { useSteadyAction } from '@/core/screen/useSteadyAction';
import { setAddAddressDetails } from '@/core/store/app';
import { store } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { currentPosition, type Position, requestLocationPermission } from '@/platform/location';
import { submission } from '@/widgets/form/submission';
import { useWhileHere } from '@/widgets/form/useWhileHere';
import { addressAt } from './geocoding';
import { type PickedAddress } from './pickedAddress';

async function whereTheUserIs(): Promise<Position | undefined> {
  try {
    if ((await requestLocationPermission()) !== 'refused') return await currentPosition();
    toast.error(t('createEnquiry.personalInformation.errors.locationPermissionDenied'));
  } catch {
    toast.error(t('createEnquiry.personalInformation.errors.fetchLocationError'));
  }
  return undefined;
}

/**
 * Returns a function that opens the map at the user's position. `onPicked` is called with the address that the user
 * confirms on the map.
 */
export function useAddressMap(onPicked: (place: PickedAddress) => void): () => void {
  const leave = useWhileHere();
  const handOver = useSteadyAction(onPicked);
  const [openMap] = useState(() =>
    submission(async () => {
      const position = await whereTheUserIs();
      const start = position && (await addressAt(position.latitude, position.longitude));
      if (!start) return;
      leave(() => {
        store.dispatch(
          setAddAddressDetails({
            currentLatitude: start.latitude.toFixed(6),
            currentLongitude: start.longitude.toFixed(6),
            addressComponents: start.address_components,
            formattedAddress: start.formatted_address,
            onBack: place => handOver(JSON.parse(place)),
          }),
        );
        router.push('/(protectedStack)/add-address');
      });
    }),
  );
  return () => void openMap();
}
