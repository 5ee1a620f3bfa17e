import { Config } from '@/core/settings/config';
import { type FilterGroup } from '@/features/leads/query/filterSelection';
import { changeChoice, chooseTeamMembers } from './filterChoices';

const group = (id: string, ids: string[], isRadio = false): FilterGroup => ({
  id,
  key: id,
  filterName: id,
  isRadio,
  filterElements: ids.map(_id => ({ _id, name: _id, isSelected: false })),
});

const selected = ({ filterElements }: FilterGroup) =>
  filterElements.filter(element => element.isSelected).map(({ _id }) => _id);

test('tapping a selected filter option deselects it', () => {
  const radio = changeChoice(changeChoice(group('a', ['0', '1'], true), 0), 1);
  expect([selected(radio), selected(changeChoice(radio, 1))]).toEqual([['1'], []]);
  expect(selected(changeChoice(radio, 1, { isRadioClearable: false }))).toEqual(['1']);
  const all = changeChoice(changeChoice(group('b', ['0', '1']), 1), 0, { wholeGroup: 'selectAll' });
  expect([selected(all), selected(changeChoice(all, 0, { wholeGroup: 'clearAll' }))]).toEqual([
    ['0', '1'],
    [],
  ]);
});

test('choosing team leaders in a filter selects the members of their teams', () => {
  const teams = new Map([
    ['O-50', ['1', '2']],
    ['O-51', ['2', '3']],
  ]);
  const leaders = group(Config.TEAM_LEADER_FILTER_ID, ['O-50', 'O-51']);
  const executives = changeChoice(group(Config.SALES_EXECUTIVE_FILTER_ID, ['O-1', 'O-2', 'O-3', 'O-4']), 3);
  const withLeaders = (chosen: FilterGroup) =>
    chooseTeamMembers([chosen, executives], teams).map(selected)[1];

  const both = changeChoice(leaders, 0, { wholeGroup: 'selectAll' });
  expect(withLeaders(both)).toEqual(['O-1', 'O-2', 'O-3']);
  expect(withLeaders(changeChoice(both, 0))).toEqual(['O-2', 'O-3']);
  expect(withLeaders(changeChoice(both, 0, { wholeGroup: 'clearAll' }))).toEqual([]);
});
