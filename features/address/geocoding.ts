import { toast } from '@/core/screen/toast';
import { shownMessage } from '@/services/serviceResult';
import { fetchAddressFromGeocode, type GeocodedPlace } from '@/services/zep/locations';
import { type PickedAddress } from './pickedAddress';

/** The first place that fits; says so when there is none. */
async function geocode(
  query: Parameters<typeof fetchAddressFromGeocode>[0],
): Promise<GeocodedPlace | undefined> {
  const result = await fetchAddressFromGeocode(query);
  const place = result.error ? undefined : result.data?.data[0];
  if (!place) toast.error(shownMessage(result.error ? result.message : undefined));
  return place;
}

/** What stands at a position. */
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

/** A suggestion's own text may be short of parts: the address is the one at its position. */
export async function findPlace(description: string): Promise<PickedAddress | undefined> {
  const place = await geocode({ address: description });
  return place && addressAt(place.geometry.location.lat, place.geometry.location.lng);
}
