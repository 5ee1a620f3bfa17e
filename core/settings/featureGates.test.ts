import { setSpecificUserDetails } from '@/core/store/auth';
import { dashboardInitialData, setDashboardData } from '@/core/store/dashboardScreen';
import { store } from '@/core/store/store';
import { isFeatureDisabled } from './featureGates';
import { growthBookClient } from './flagClient';

async function given(designation: 'SE' | 'TL', enquiryFollowupDue: number, flags: string[]) {
  store.dispatch(setSpecificUserDetails({ designation }));
  store.dispatch(setDashboardData({ ...dashboardInitialData, enquiryFollowupDue }));
  const features = Object.fromEntries(flags.map(flag => [flag, { defaultValue: true }]));
  await growthBookClient.setPayload({ features });
}

const LOCK = 'ENQUIRY_FOLLOWUP_DUE_DISABLER';

test.each([
  ['locked for a sales executive with overdue follow-ups', 'SE', 3, [LOCK, 'PREBOOKING'], true],
  ['open for a sales executive without overdue follow-ups', 'SE', 0, [LOCK, 'PREBOOKING'], false],
  ['open for a team leader with overdue follow-ups in the team', 'TL', 3, [LOCK, 'PREBOOKING'], false],
  ['open for everyone while this lock is switched off in the settings', 'SE', 3, ['PREBOOKING'], false],
] as const)('the enquiry and pre-booking tabs are %s', async (_who, role, due, flags, locked) => {
  await given(role, due, [...flags]);
  expect(isFeatureDisabled('TAB-ENQUIRY')).toBe(locked);
  expect(isFeatureDisabled('TAB-PREBOOKING')).toBe(locked);
  expect(isFeatureDisabled('DASHBOARD-FOLLOWUP-DUE')).toBe(false);
});

test('the pre-booking tab is locked for everyone while pre-bookings are switched off', async () => {
  await given('TL', 0, [LOCK]);
  expect(isFeatureDisabled('TAB-PREBOOKING')).toBe(true);
});
