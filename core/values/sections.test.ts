/*
 * Tests `groupByKey` with an ungrouped item in first place, which shows that its section is moved
 * to the end.
 */
import { groupByKey } from './sections';

test('the sections of a grouped list appear in the order in which they first occur', () => {
  const items = [{ id: 1 }, { id: 2, group: 'B' }, { id: 3, group: 'A' }, { id: 4, group: 'B' }];
  expect(groupByKey<{ id: number; group?: string }>(items, 'group')).toEqual([
    { title: 'B', data: [items[1], items[3]] },
    { title: 'A', data: [items[2]] },
    { title: '', data: [items[0]] },
  ]);
});
