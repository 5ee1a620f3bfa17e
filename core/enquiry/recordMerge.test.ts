import { placeInEnquiry } from './enquiryFields';
import { createRecordMerge } from './recordMerge';

const over = (stored: object, filled: object, now: object) =>
  createRecordMerge(placeInEnquiry, () => stored)(stored, { filled, now }).fields;

const opened = { first_name: 'Ayu', industry: 'Tea', model_code: 'ARN', variant_code: 'A1', title: 'Mr.' };

test.each([
  ['what nobody touched goes as it is stored by now', {}, { first_name: 'Sri', industry: 'Tea' }],
  ['a default that the record lacks isn’t written', { first_name: 'Ayu B' }, { title: undefined }],
  ['what was changed goes out', { first_name: 'Ayu B' }, { first_name: 'Ayu B', industry: 'Tea' }],
  ['what was emptied goes as null', { industry: undefined }, { first_name: 'Sri', industry: null }],
  [
    'another model takes the colour of the one before along, though somebody else chose it',
    { model_code: 'CKR', variant_code: undefined, color_code: undefined },
    { model_code: 'CKR', variant_code: null, color_code: null },
  ],
  [
    'another model takes no colour of the one before, though the form shows none',
    { model_code: 'CKR' },
    { model_code: 'CKR', color_code: null },
  ],
  ['a colour alone keeps its model', { color_code: 'BLU' }, { model_code: 'ARN', color_code: 'BLU' }],
])('%s', (_, changes, expected) => {
  const stored = {
    first_name: 'Sri',
    industry: 'Tea',
    model_code: 'ARN',
    variant_code: 'A1',
    color_code: 'RED',
  };
  expect(over(stored, opened, { ...opened, ...changes })).toMatchObject(expected);
});

test('the third line of an address changes none of its places', () => {
  const places = { address_line_3_code: 'west', address_line_3_value: 'West', address_line_4_code: 'hidden' };
  const shown = {
    address_line_3: 'Second floor',
    address_line_3_code: 'west',
    address_line_3_name: 'Region',
  };
  const now = { ...shown, address_line_3: 'Third floor' };
  expect(over(places, shown, now)).toEqual({
    address_line_3: 'Third floor',
    address_line_3_code: 'west',
    // An address goes out complete.
    address_line_3_name: 'Region',
  });
});
