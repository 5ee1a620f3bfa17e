import { act } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { setIsInternetAvailable } from '@/core/store/app';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { SplashScreen } from '@/shell/start/SplashScreen';
import { Text } from '@/widgets/theme/Text';

let mockTap: unknown = {
  notification: { request: { content: { data: { dlra_module: 'enquirydetails', leadId: 'E1' } } } },
};
Object.assign(Notifications, {
  getLastNotificationResponse: () => mockTap,
  clearLastNotificationResponse: () => (mockTap = null),
});

const Page = () => <Text>Page</Text>;
const Root = () => <Stack />;

test('the notification that started the app opens over the dashboard, once', async () => {
  const complete = { dealerCode: '1', dealerName: 'D', designation: 'SE', fullName: 'N', userType: 'U' };
  store.dispatch(setSpecificUserDetails({ ...complete, employeeCode: '1', userName: 'n', lob: 'PC' }));
  store.dispatch(setAuthData({ cookie: 'session=1' }));
  store.dispatch(setIsInternetAvailable(true));

  const start = async () => {
    const app = renderRouter({
      _layout: Root,
      index: SplashScreen,
      dashboard: Page,
      '(protectedStack)/enquiry-details/[id]': Page,
    });
    await act(async () => {});
    act(() => jest.runOnlyPendingTimers());
    return app;
  };

  const app = await start();
  expect(app.getPathname()).toBe('/enquiry-details/E1');
  act(() => router.back());
  expect(app.getPathname()).toBe('/dashboard');
  app.unmount();

  expect((await start()).getPathname()).toBe('/dashboard');
});
