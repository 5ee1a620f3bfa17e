import { optionalText, text } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { type AddressRow, addressRows } from '@/backend/records/addresses';
import { routePicture } from '@/backend/records/routePicture';
import { declined, success, type ZepOperations } from '@/backend/services/zep';
import { type GeocodedPlace, type PlacePrediction } from '@/services/zep/locations';

const names = (row: AddressRow) =>
  [1, 2, 3, 4, 5].map(level => row[`addressLevel${level}`]?.name ?? '').reverse();

/**
 * Sample addresses with map positions. The positions form a grid around Jakarta, so that each address always has the
 * same one.
 */
const places = addressRows(5).map((row, at): GeocodedPlace => {
  const [postalCode = '', village = '', district = '', city = '', province = ''] = names(row);
  const component = (name: string, ...types: string[]) => ({ long_name: name, short_name: name, types });
  return {
    geometry: { location: { lat: -6.2 - (at >> 2) * 0.02, lng: 106.8 + (at % 4) * 0.02 } },
    formatted_address: `Jl. Melati No. ${at + 1}, ${village}, ${district}, ${city}, ${province} ${postalCode}`,
    address_components: [
      component(String(at + 1), 'street_number'),
      component('Jl. Melati', 'route'),
      component(district, 'locality', 'political'),
      component(city, 'administrative_area_level_2', 'political'),
      component(province, 'administrative_area_level_1', 'political'),
      component('Indonesia', 'country', 'political'),
      component(postalCode, 'postal_code'),
    ],
  };
});

const matching = (wanted: string) => {
  const words = wanted.toLowerCase().split(/[\s,]+/);
  return places.filter(place => words.every(word => place.formatted_address.toLowerCase().includes(word)));
};

function nearest(latitude: number, longitude: number): GeocodedPlace[] {
  if (Number.isNaN(latitude + longitude)) refuse(400, '"latitude" and "longitude" must be numbers');
  const distance = ({ geometry: { location } }: GeocodedPlace) =>
    Math.hypot(location.lat - latitude, location.lng - longitude);
  return [...places].sort((one, other) => distance(one) - distance(other)).slice(0, 1);
}

export const locationOperations: ZepOperations = {
  '/v1/location/geocode': ({ body }) => {
    const address = optionalText(body, 'address');
    const found = address
      ? matching(address)
      : nearest(Number(text(body, 'latitude')), Number(text(body, 'longitude')));
    return found.length > 0 ? success(found) : declined('Address not found');
  },

  '/v1/location/autocomplete': ({ body }) =>
    success(
      matching(text(body, 'input'))
        .slice(0, 5)
        .map(({ formatted_address: description }, at): PlacePrediction => {
          const [street = '', ...area] = description.split(', ');
          return {
            place_id: `place${at}`,
            description,
            structured_formatting: { main_text: street, secondary_text: area.join(', ') },
          };
        }),
    ),

  'GET /v1/location/static-route': ({ query, c }) => {
    const [, width, height] =
      /^(\d{1,4})x(\d{1,4})$/.exec(query.size ?? '') ?? refuse(400, '"size" must be like "600x300"');
    const route = Buffer.from(query.path ?? '', 'base64').toString('latin1');
    const picture = routePicture(route, Number(width), Number(height)) ?? refuse(400, '"path" is no route');
    return c.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/png' });
  },
};
