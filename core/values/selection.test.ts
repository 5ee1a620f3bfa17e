/*
 * Tests how drop-down selections are made from a list and an id, and how values are read back from
 * them. The select functions differ in what they keep of the item and in what they return for an
 * unknown id, so they are run on the same list.
 */
import {
  eachOnce,
  getPreferedModelList,
  getValueFrmMultiSelectList,
  getValueFromSelectedList,
  selectFromTheList,
  selectFromTheListV2,
  selectSingleDataFromDropDownList,
  storedSelection,
} from './selection';

/**
 * The first item has an id but no name, so it can be found and still not give a usable text.
 */
const list = [
  { _id: '11', value: '' },
  { _id: '12', value: 'Elang', modelCode: 'ELG', manufacturerCode: 'KRV' },
];

test('an item of a drop-down list is selected by its id', () => {
  expect(selectFromTheList(list, '12')).toEqual({
    selectedList: [{ _id: '12', value: 'Elang', modelCode: 'ELG' }],
    text: 'ELG - Elang',
  });
  const whole = { selectedList: [list[1]], text: 'Elang' };
  // The numeric id matches "12" because ids are compared as texts.
  expect(selectFromTheListV2(list, 12)).toEqual(whole);
  expect(selectSingleDataFromDropDownList(list, '12')).toEqual(whole);
});

test('if a drop-down list has no name for the selected item, the text stored in the record is shown', () => {
  const texts = ['11', '12', '13'].map(id => storedSelection(list, id, 'As stored')?.text);
  expect(texts).toEqual(['As stored', 'Elang', 'As stored']);
});

test("an id that isn't in a drop-down list selects no item", () => {
  expect([
    selectFromTheList(list, '13'),
    selectFromTheList(list, '11'),
    selectFromTheList(null, '12'),
  ]).toEqual([null, null, null]);
  expect(selectSingleDataFromDropDownList(list, '')).toBeUndefined();
  const empty = selectFromTheListV2(list, '13');
  // The list still has one entry, so its length doesn't tell whether an item was found.
  expect(empty).toEqual({ selectedList: [{}], text: undefined });
  expect(getValueFromSelectedList(empty, '_id')).toBeUndefined();
  expect(getValueFrmMultiSelectList(undefined, '_id')).toEqual([]);
});

test("a customer's preferred vehicle models are shown as a comma-separated list", () => {
  const models = getPreferedModelList({
    model: 'Elang',
    model_code: 'ELG',
    model_secondary_preference: null,
    model_third_preference: 'Bayu',
    model_third_preference_code: 'BYU',
  });
  expect(models.text).toBe('Elang, Bayu');
  expect(getValueFrmMultiSelectList(models, '_id')).toEqual(['ELG', 'BYU']);
});

test('if several entries of a list have the same id, only the first one is kept', () => {
  // Each value contains its original position, so "A0" proves that the first "A" was kept and not
  // the one at 2.
  const options = ['A', 'B', 'A', 'C', 'B'].map((_id, place) => ({ _id, value: `${_id}${place}` }));
  expect(eachOnce(options).map(({ value }) => value)).toEqual(['A0', 'B1', 'C3']);
});
