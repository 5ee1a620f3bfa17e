import { getActiveRouteName } from './activeRoute';

test('if navigators are nested, the active route is the innermost one', () => {
  const tabs = { index: 1, routes: [{ name: 'dashboard' }, { name: 'enquiry' }] };
  expect(getActiveRouteName({ routes: [{ name: 'index' }, { name: '(tabs)', state: tabs }] })).toBe(
    'enquiry',
  );
  expect(getActiveRouteName(undefined)).toBeUndefined();
});
