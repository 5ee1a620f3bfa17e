import { type GeocodedAddressComponent } from '@/core/store/app';

/** A place that was found on the map or by its name. */
export type PickedAddress = {
  address_components: GeocodedAddressComponent[];
  formatted_address: string;
  latitude: number;
  longitude: number;
};

/** What a form's address takes of it; empty where the place has nothing. */
export type AddressData = { addressLine1: string; addressLine2: string; zipCode: string };

/** Street and number make the first line, the locality the second. */
export function convertGoogleAddressResponseToAddressData({
  address_components: components = [],
}: Partial<Pick<PickedAddress, 'address_components'>>): AddressData {
  const namesOf = (...kinds: string[]) =>
    components.filter(({ types }) => types.some(type => kinds.includes(type))).map(part => part.long_name);
  return {
    addressLine1: namesOf('street_number', 'route').join(', '),
    addressLine2: namesOf('locality').join(', '),
    zipCode: namesOf('postal_code').at(-1) ?? '',
  };
}
