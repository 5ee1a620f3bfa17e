import { clearAuthData, setAuthData, setSpecificUserDetails } from './auth';
import { closeBackRestrictAlertModal, openBackRestrictAlertModal } from './backNavigation';
import { closeSessionExpiredModal, openSessionExpiredModal, resetSessionExpiredFlag } from './modal';
import { store } from './store';

test("empty values in an update don't overwrite the values of the session", () => {
  store.dispatch(setAuthData({ cookie: 'session', idToken: 'token' }));
  store.dispatch(setSpecificUserDetails({ designation: 'SE' }));
  store.dispatch(setAuthData({ cookie: '', idToken: null, accessToken: 'fresh' }));
  expect(store.getState().auth).toMatchObject({ cookie: 'session', idToken: 'token', accessToken: 'fresh' });

  store.dispatch(clearAuthData());
  expect(Object.keys(store.getState().auth)).toEqual(['userDetails']);
  expect(store.getState().auth.userDetails.designation).toBe('');
});

test('the session-expired dialog opens only once per sign-in', () => {
  const isOpen = () => store.getState().modal.isSessionExpiredModalVisible;
  store.dispatch(openSessionExpiredModal());
  expect(isOpen()).toBe(true);
  store.dispatch(closeSessionExpiredModal());
  store.dispatch(openSessionExpiredModal());
  expect(isOpen()).toBe(false);
  store.dispatch(resetSessionExpiredFlag());
  store.dispatch(openSessionExpiredModal());
  expect(isOpen()).toBe(true);
});

test("changing the message of the alert for unsaved changes keeps the alert's title", () => {
  store.dispatch(openBackRestrictAlertModal({ title: 'Leave?', message: 'Unsaved' }));
  store.dispatch(openBackRestrictAlertModal({ message: 'Still unsaved' }));
  expect(store.getState().backNavigation).toMatchObject({ title: 'Leave?', message: 'Still unsaved' });
  store.dispatch(closeBackRestrictAlertModal());
  expect(store.getState().backNavigation).toMatchObject({ isVisible: false, title: '', message: '' });
});
