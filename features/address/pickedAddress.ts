import { type GeocodedAddressComponent } from '@/core/store/app';

/** A place that was found on the map or by its name. */
export type PickedAddress = {
  address_components: GeocodedAddressComponent[];
  formatted_address: string;
  latitude: number;
  longitude: number;
};

/** The parts of a picked address that a form needs. Parts that the place doesn't have are empty. */
export type AddressData = { addressLine1: string; addressLine2: string; zipCode: string };

/** Returns the parts for a form: the first line is the street and number, the second is the locality. */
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
