import { type GeocodedAddressComponent } from '@/core/store/app';
import { type ZepResponse } from '@/services/serviceResult';
import { given, read } from '@/services/shapes/requests';
import { passThrough, wholeBody } from '@/services/shapes/zepShapes';

export type GeocodedPlace = {
  geometry: { location: { lat: number; lng: number } };
  address_components: GeocodedAddressComponent[];
  formatted_address: string;
};

/** A place that fits what was typed so far. */
export type PlacePrediction = {
  place_id: string;
  description: string;
  structured_formatting: { main_text: string; secondary_text: string };
};

/** Coordinates go as decimal texts. */
export const fetchAddressFromGeocode = passThrough(
  read(
    'ZEP_ENQUIRIES',
    'GET_ADDRESS_FROM_GEOCODE',
    given<{ address: string } | { latitude: string; longitude: string }>,
  ),
  wholeBody<ZepResponse<GeocodedPlace[]>>,
);
export const fetchAutoCompleteAddress = passThrough(
  read('ZEP_ENQUIRIES', 'GET_AUTOCOMPLETE_ADDRESS', given<{ input: string }>),
  wholeBody<ZepResponse<PlacePrediction[]>>,
);
