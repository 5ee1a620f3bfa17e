import { Config } from '@/core/settings/config';
import { growthBookClient } from '@/core/settings/flagClient';
import { setDisableFetchNotificationList, setEnquiryFilter } from '@/core/store/app';
import { setSpecificUserDetails } from '@/core/store/auth';
import { dashboardInitialData, setDashboardData } from '@/core/store/dashboardScreen';
import { store } from '@/core/store/store';
import { handleNotificationNavigation } from './notificationNavigation';

const mockOpen = jest.fn();
jest.mock('expo-router', () => ({
  router: { push: (href: unknown) => mockOpen(href), navigate: (href: unknown) => mockOpen(href) },
}));

beforeEach(async () => {
  mockOpen.mockClear();
  await growthBookClient.setPayload({ features: {} });
});

const list = '/(protectedStack)/notification';
const details = (screen: string, id: string) => ({
  pathname: `/(protectedStack)/${screen}/[id]`,
  params: { id },
});

test.each([
  [{ dlra_module: 'enquirydetails', leadId: 'E1', lead_id: 'E2' }, details('enquiry-details', 'E1')],
  [{ dlra_module: 'followupModule', lead_id: 'E2' }, details('enquiry-details', 'E2')],
  [{ dlra_module: 'enquirydetails' }, list],
  [{ dlra_module: 'leadReassignment', prebooking_id: 'P1' }, details('prebooking-details', 'P1')],
  [{ dlra_module: 'bookingDetail', prebooking_id: 'P1' }, details('booking-details', 'P1')],
  [{ dlra_module: 'bookingDetail', leadId: 'E1' }, list],
  [{ dlra_module: 'bulkLeadUpload-Potential' }, '/(protectedStack)/potential-leads'],
  [{ dlra_module: 'constructor' }, list],
  [{}, list],
  [undefined, list],
])('a tap on a notification with the data %j opens the route %j', (data, target) => {
  store.dispatch(setDisableFetchNotificationList(true));
  handleNotificationNavigation(data);
  expect(mockOpen.mock.calls).toEqual([[target]]);
  expect(store.getState().app.disableFetchNotificationList).toBe(target !== list);
});

test("in the app's notification list, a tap on a notification about an unknown screen opens nothing", () => {
  handleNotificationNavigation({ dlra_module: 'news' }, 'NOTIFICATION_SCREEN');
  expect(mockOpen).not.toHaveBeenCalled();
});

test('the reminder about requests to mark leads as lost opens the list of these leads', () => {
  store.dispatch(setEnquiryFilter({ status: ['1'] }));
  handleNotificationNavigation({ dlra_module: 'requestToLost-Reminder' });
  expect(store.getState().app.enquiryFilter).toEqual({ status: [Config.REQ_LOST_ID] });
  expect(mockOpen).toHaveBeenCalledWith('/enquiry');
});

test('while follow-ups are overdue, a tap on a notification about a locked screen opens the home screen', async () => {
  store.dispatch(setSpecificUserDetails({ designation: 'SE' }));
  store.dispatch(setDashboardData({ ...dashboardInitialData, enquiryFollowupDue: 2 }));
  await growthBookClient.setPayload({ features: { ENQUIRY_FOLLOWUP_DUE_DISABLER: { defaultValue: true } } });
  handleNotificationNavigation({ dlra_module: 'preBookingDetail', prebooking_id: 'P1' });
  handleNotificationNavigation(undefined);
  handleNotificationNavigation({ dlra_module: 'enquirydetails', leadId: 'E1' });
  const dashboard = '/(protectedTab)/(drawer)/(tabs)/dashboard';
  expect(mockOpen.mock.calls.flat()).toEqual([dashboard, dashboard, details('enquiry-details', 'E1')]);
});
