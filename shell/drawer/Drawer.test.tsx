import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { Drawer } from './Drawer';

jest.mock('expo-router', () => ({ router: {} }));
jest.mock('expo-router/drawer', () => ({ useDrawerStatus: () => 'open' }));
jest.mock('@/services/prefetch', () => ({ fetchOfflineData: async () => {} }));

test('the drawer closes only once the user has switched to the chosen outlet', async () => {
  const { faults } = await signInApp('manager', { OUTLET_SELECTION: true });
  const outletList = [{ _id: '7001002', value: 'Karvon Nusa Raya Bandung' }];
  store.dispatch(setAuthData({ outletList }));
  const closeDrawer = jest.fn();
  await render(
    <Provider store={store}>
      <Drawer closeDrawer={closeDrawer} items={[]} onDrawerItemClick={() => {}} />
    </Provider>,
  );
  async function chooseOutlet() {
    await fireEvent.press(screen.getByTestId('outlet-drop-down'));
    await fireEvent.press(await screen.findByText('Karvon Nusa Raya Bandung'));
    await fireEvent.press(screen.getByTestId('dropdown-done-button'));
  }
  faults.add({ path: '/zep-enquiry/v1/auth/update-lob-token', status: 500 });
  await chooseOutlet();
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(closeDrawer).not.toHaveBeenCalled();
  await chooseOutlet();
  await waitFor(() => expect(closeDrawer).toHaveBeenCalledTimes(1));
});
