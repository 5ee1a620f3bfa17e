import { enquiryFilterGroups } from './enquiryFilters';

test('handed-over filters that the service lacks stand after its groups, with their one choice made', () => {
  const served = { filterName: 'Opened', id: '5', key: 'Opened', data: { 0: 'No', 1: 'Yes' } };
  const { filterGroups, filterTemplate } = enquiryFilterGroups(
    { filterData: [served], teamLeaderMembers: [] },
    { is_home_visit_done: ['1'], status: ['7'], unProcessLead: ['1'] },
  );
  const yes = { _id: '1', name: 'Yes', isSelected: true };
  expect(filterGroups).toMatchObject([
    { key: 'Opened', isRadio: true },
    { key: 'unProcessLead', filterName: 'Un Processed Leads', filterElements: [yes] },
    { key: 'is_home_visit_done', filterName: 'Home Visit', filterElements: [yes] },
  ]);
  expect(filterTemplate[1]?.filterElements).toEqual([{ ...yes, isSelected: false }]);
});
