import { asId, asListOf, asNumber, asRecord, asText, asTextOrBlank, type Read } from '@/core/values/readers';
import { given, read } from '@/services/shapes/requests';
import { inBody, passThrough } from '@/services/shapes/zepShapes';

const asGeocodedPlace = asRecord({
  geometry: asRecord({ location: asRecord({ lat: asNumber, lng: asNumber }) }),
  address_components: asListOf(asRecord({ long_name: asId, types: asListOf(asText) })),
  formatted_address: asTextOrBlank,
});
export type GeocodedPlace = Read<typeof asGeocodedPlace>;

/** A suggested place that matches the typed text. */
const asPlacePrediction = asRecord(
  { description: asId },
  { place_id: asText, structured_formatting: asRecord({ main_text: asId, secondary_text: asTextOrBlank }) },
);
export type PlacePrediction = Read<typeof asPlacePrediction>;

/** Loads the places at an address or at coordinates, which are sent as decimal texts. */
export const fetchAddressFromGeocode = passThrough(
  read(
    'ZEP_ENQUIRIES',
    'GET_ADDRESS_FROM_GEOCODE',
    given<{ address: string } | { latitude: string; longitude: string }>,
  ),
  inBody(asRecord({ data: asListOf(asGeocodedPlace) })),
);
export const fetchAutoCompleteAddress = passThrough(
  read('ZEP_ENQUIRIES', 'GET_AUTOCOMPLETE_ADDRESS', given<{ input: string }>),
  inBody(asRecord({ data: asListOf(asPlacePrediction) })),
);
