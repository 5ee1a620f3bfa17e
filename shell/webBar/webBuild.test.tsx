import { fireEvent, screen } from '@testing-library/react-native';
import { Slot } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Provider } from 'react-redux';
import { setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { type UserApp } from '@/services/masters/userApps';
import { DrawerStack } from '@/shell/drawer/DrawerStack';
import { drawerRoute, stackRoute } from '@/shell/navigation/featureRoutes';
import { TabLayout } from '@/shell/tabs/TabLayout';
import { Text } from '@/widgets/theme/Text';
import { TopBar } from './TopBar';

jest.mock('@/core/settings/build', () => ({ ...jest.requireActual('@/core/settings/build'), isWeb: true }));
jest.mock('@/services/zep/notifications', () => ({ getTotalUnReadNotificationCount: jest.fn() }));

let mockApps: UserApp[] = [{ app: 'ZEP', default: true }, { app: 'CMS' }, { app: 'Reports' }];
jest.mock('@/services/masters/userApps', () => ({
  fetchUserAppAccesses: async () => ({ error: false, data: mockApps }),
  updateUserApps: async ({ defaultApp }: { defaultApp: string }) => {
    mockApps = mockApps.map(({ app }) => ({ app, default: app === defaultApp }));
  },
}));

const Root = () => (
  <Provider store={store}>
    <TopBar />
    <Slot />
  </Provider>
);
const Page = () => <Text>Settings page</Text>;

test('in the web build, the drawer stays open beside the settings screen', async () => {
  store.dispatch(setSpecificUserDetails({ fullName: 'Kartika Widyastuti', designation: 'SM' }));
  const { getSegments } = renderRouter(
    {
      _layout: Root,
      '(protectedTab)/(drawer)/_layout': DrawerStack,
      '(protectedTab)/(drawer)/setting': drawerRoute('setting', Page),
      '(protectedTab)/(drawer)/(tabs)/_layout': TabLayout,
      '(protectedTab)/(drawer)/(tabs)/dashboard': Page,
      '(protectedStack)/setting': stackRoute('setting', Page),
    },
    { initialUrl: '/(protectedStack)/setting' },
  );
  expect(getSegments()).toEqual(['(protectedTab)', '(drawer)', 'setting']);
  expect(screen.getByText('Settings page')).toBeTruthy();
  expect(screen.getByTestId('drawer-DASHBOARD')).toBeTruthy();

  fireEvent.press(screen.getByTestId('top-bar-logout'));
  expect(store.getState().modal.isLogoutModalVisible).toBe(true);

  fireEvent.press(screen.getByTestId('app-selector-button'));
  await screen.findByTestId('default-app-ZEP');
  expect(screen.queryByText('CMS')).toBeNull();
  fireEvent(screen.getByText('Reports'), 'hoverIn');
  fireEvent.press(screen.getByTestId('make-default-Reports'));
  expect(await screen.findByTestId('default-app-Reports')).toBeTruthy();
});
