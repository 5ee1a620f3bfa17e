import { act } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { router, Slot, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { growthBookClient } from '@/core/settings/flagClient';
import { setIsInternetAvailable } from '@/core/store/app';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { dashboardInitialData, setDashboardData } from '@/core/store/dashboardScreen';
import { store } from '@/core/store/store';
import { type PushNotificationData } from '@/features/notifications/notificationNavigation';
import { SplashScreen } from '@/shell/start/SplashScreen';
import { Text } from '@/widgets/theme/Text';

let mockTap: unknown;
const tapOn = (data: PushNotificationData) =>
  (mockTap = { notification: { request: { content: { data } } } });
Object.assign(Notifications, {
  getLastNotificationResponse: () => mockTap,
  clearLastNotificationResponse: () => (mockTap = null),
});

const Page = () => <Text>Page</Text>;
const Root = () => <Stack />;
const Frame = () => <Slot />;

async function start() {
  const app = renderRouter({
    _layout: Root,
    index: SplashScreen,
    '(protectedTab)/_layout': Frame,
    '(protectedTab)/(drawer)/(tabs)/dashboard': Page,
    '(protectedStack)/enquiry-details/[id]': Page,
  });
  await act(async () => {});
  act(() => jest.runOnlyPendingTimers());
  return app;
}

beforeAll(() => {
  const complete = { dealerCode: '1', dealerName: 'D', designation: 'SE', fullName: 'N', userType: 'U' };
  store.dispatch(setSpecificUserDetails({ ...complete, employeeCode: '1', userName: 'n', lob: 'PC' }));
  store.dispatch(setAuthData({ cookie: 'session=1' }));
  store.dispatch(setIsInternetAvailable(true));
});

test('if a tapped notification starts the app, going back from its screen leads to the dashboard', async () => {
  tapOn({ dlra_module: 'enquirydetails', leadId: 'E1' });
  const app = await start();
  expect(app.getPathname()).toBe('/enquiry-details/E1');
  act(() => router.back());
  expect(app.getPathname()).toBe('/dashboard');
  app.unmount();

  expect((await start()).getPathname()).toBe('/dashboard');
});

test('if a tapped notification leads to a locked screen, the app starts on the dashboard', async () => {
  await growthBookClient.setPayload({ features: { ENQUIRY_FOLLOWUP_DUE_DISABLER: { defaultValue: true } } });
  store.dispatch(setDashboardData({ ...dashboardInitialData, enquiryFollowupDue: 2 }));
  tapOn({ dlra_module: 'preBookingDetail', prebooking_id: 'P1' });
  expect((await start()).getPathname()).toBe('/dashboard');
  expect(router.canGoBack()).toBe(false);
});
