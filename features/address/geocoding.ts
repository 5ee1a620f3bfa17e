import { toast } from '@/core/screen/toast';
import { shownMessage } from '@/services/serviceResult';
import { fetchAddressFromGeocode, type GeocodedPlace } from '@/services/zep/locations';
import { type PickedAddress } from './pickedAddress';

/** Returns the first matching place, or shows an error if there is none. */
async function geocode(
  query: Parameters<typeof fetchAddressFromGeocode>[0],
): Promise<GeocodedPlace | undefined> {
  const result = await fetchAddressFromGeocode(query);
  const place = result.error ? undefined : result.data?.data[0];
  if (!place) toast.error(shownMessage(result.error ? result.message : undefined));
  return place;
}

/** Returns the address at a position. */
export async function addressAt(latitude: number, longitude: number): Promise<PickedAddress | undefined> {
  const place = await geocode({ latitude: String(latitude), longitude: String(longitude) });
  return (
    place && {
      address_components: place.address_components,
      formatted_address: place.formatted_address,
      latitude: place.geometry.location.lat,
      longitude: place.geometry.location.lng,
    }
  );
}

/**
 * Returns the address of a search suggestion. The address is looked up by the suggestion's position, because the text
 * of a suggestion may lack parts of the address.
 */
export async function findPlace(description: string): Promise<PickedAddress | undefined> {
  const place = await geocode({ address: description });
  return place && addressAt(place.geometry.location.lat, place.geometry.location.lng);
}
