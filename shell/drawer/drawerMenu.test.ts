import { existsSync } from 'node:fs';
import { features } from '@/backend/records/flags';
import { growthBookClient } from '@/core/settings/flagClient';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { setSpecificUserDetails } from '@/core/store/auth';
import { dashboardInitialData, setDashboardData } from '@/core/store/dashboardScreen';
import { store } from '@/core/store/store';
import { getDrawerMenu } from './drawerMenu';

const mockBuild = { isWeb: false };
jest.mock('@/core/settings/build', () => ({
  ...jest.requireActual('@/core/settings/build'),
  get isWeb() {
    return mockBuild.isWeb;
  },
}));

/** Signs a user in. Uses the sample settings or, if `switchedOn` is given, only these features. */
async function signedIn(designation: string, overdue: number, switchedOn?: SwitchKey[]) {
  store.dispatch(setSpecificUserDetails({ designation }));
  store.dispatch(setDashboardData({ ...dashboardInitialData, enquiryFollowupDue: overdue }));
  const named: SwitchKey[] = ['DRAWER_SETTING', 'ENQUIRY_FOLLOWUP_DUE_DISABLER', ...(switchedOn ?? [])];
  await growthBookClient.setAttributes({ role: designation });
  await growthBookClient.setPayload({
    features: switchedOn
      ? Object.fromEntries(named.map(flag => [flag, { defaultValue: true }]))
      : features('http://localhost', {}),
  });
}

/** Returns whether the drawer contains an entry, and whether the user can open it. */
function stateOf(key: string) {
  const entry = getDrawerMenu().find(item => item.key === key);
  if (!entry) return 'missing';
  return entry.isDisable ? 'locked' : 'open';
}

test.each([
  { key: 'EVENT', who: 'SM', overdue: 0, flags: [], state: 'missing' },
  { key: 'EVENT', who: 'SM', overdue: 0, flags: ['EVENT'], state: 'open' },
  { key: 'LEAD_SCORE_SETTINGS', who: 'SM', overdue: 0, flags: ['LEAD_SCORE_SETTINGS'], state: 'missing' },
  {
    key: 'LEAD_SCORE_SETTINGS',
    who: 'SM',
    overdue: 0,
    flags: ['LEAD_SCORE_SETTINGS', 'ENQUIRY_DETAILS_LEAD_SCORE_SECTION'],
    state: 'open',
  },
  // Overdue follow-ups lock most features for sales executives, but not for managers.
  { key: 'EVENT', who: 'SE', overdue: 3, flags: ['EVENT'], state: 'locked' },
  { key: 'EVENT', who: 'SE', overdue: 0, flags: ['EVENT'], state: 'open' },
  { key: 'EVENT', who: 'SM', overdue: 3, flags: ['EVENT'], state: 'open' },
  { key: 'DRAFT', who: 'SE', overdue: 3, flags: ['DRAFT'], state: 'open' },
  { key: 'MY_ACCOUNT', who: 'SE', overdue: 3, flags: [], state: 'open' },
] as const)(
  'for a user with the role $who, $overdue overdue follow-ups and the features $flags, the drawer entry $key is $state',
  async ({ key, who, overdue, flags, state }) => {
    await signedIn(who, overdue, [...flags]);
    expect(stateOf(key)).toBe(state);
  },
);

test("in the web build, the drawer also contains the entries of the phone's tab bar, and none twice", async () => {
  mockBuild.isWeb = true;
  await signedIn('SM', 0, ['CREATE_BOOKING', 'PREBOOKING_SETTINGS']);
  const menu = getDrawerMenu();
  const keys = menu.map(({ key }) => key);
  expect(keys).toEqual(expect.arrayContaining(['DASHBOARD', 'ENQUIRIES', 'BOOKING', 'PREBOOKING_SETTING']));
  expect(new Set(keys).size).toBe(keys.length);
  expect(stateOf('LOGOUT')).toBe('missing'); // the web build has "Sign out" in its top bar
  expect(menu.every(({ navigation }) => String(navigation).startsWith('/(protectedTab)/'))).toBe(true);
  mockBuild.isWeb = false;
});

test.each(['SE', 'TL', 'SM', 'SALESGM'])(
  'for a user with the role %s, every drawer entry opens an existing screen',
  async who => {
    await signedIn(who, 0);
    const missing = getDrawerMenu().filter(
      ({ navigation }) => navigation && !existsSync(`routes${navigation}.tsx`),
    );
    expect(missing).toEqual([]);
  },
);
