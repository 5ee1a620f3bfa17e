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

/** Returns the keys of the drawer's entries. Locked entries are in brackets. */
const menu = () =>
  getDrawerMenu()
    .map(({ key, isDisable }) => (isDisable ? `(${key})` : key))
    .join(' ');

test.each([
  { who: 'SE', overdue: 3, flags: [], shows: 'MY_ACCOUNT SETTING LOGOUT' },
  {
    who: 'SE',
    overdue: 3,
    flags: ['DRAFT', 'EVENT', 'CREATE_BOOKING', 'POTENTIAL_LEADS', 'VAP', 'LEAD_ALLOCATION'],
    shows: 'MY_ACCOUNT DRAFT BOOKING (EVENT) POTENTIAL_LEADS (LEAD_ALLOCATION) (VAP) SETTING LOGOUT',
  },
  { who: 'SE', overdue: 0, flags: ['EVENT'], shows: 'MY_ACCOUNT EVENT SETTING LOGOUT' },
  { who: 'SM', overdue: 3, flags: ['EVENT'], shows: 'MY_ACCOUNT EVENT SETTING LOGOUT' },
  { who: 'SM', overdue: 0, flags: ['LEAD_SCORE_SETTINGS'], shows: 'MY_ACCOUNT SETTING LOGOUT' },
  {
    who: 'SM',
    overdue: 0,
    flags: ['LEAD_SCORE_SETTINGS', 'ENQUIRY_DETAILS_LEAD_SCORE_SECTION'],
    shows: 'MY_ACCOUNT SETTING LEAD_SCORE_SETTINGS LOGOUT',
  },
] as const)(
  'a user with the role $who, $overdue overdue follow-ups and the features $flags sees the drawer entries $shows',
  async ({ who, overdue, flags, shows }) => {
    await signedIn(who, overdue, [...flags]);
    expect(menu()).toBe(shows);
  },
);

test("in the web build, the drawer contains the entries of the phone's tab bar", async () => {
  mockBuild.isWeb = true;
  await signedIn('SM', 0, ['DRAFT', 'CREATE_BOOKING', 'PREBOOKING_SETTINGS']);
  expect(menu()).toBe('DASHBOARD NOTIFICATIONS ENQUIRIES BOOKING MY_ACCOUNT DRAFT PREBOOKING_SETTING');
  expect(getDrawerMenu().every(({ navigation }) => String(navigation).startsWith('/(protectedTab)/'))).toBe(
    true,
  );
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
