import { growthBookClient } from '@/core/settings/flagClient';
import { setIsInternetAvailable } from '@/core/store/app';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { chooseLanding, findLanding } from './landing';

test.each([
  { hasSession: false, isInternetAvailable: true, isSignInComplete: false, leadsTo: 'signIn' },
  { hasSession: false, isInternetAvailable: false, isSignInComplete: true, leadsTo: 'signIn' },
  { hasSession: true, isInternetAvailable: true, isSignInComplete: false, leadsTo: 'signIn' },
  { hasSession: true, isInternetAvailable: false, isSignInComplete: false, leadsTo: 'dashboard' },
  {
    hasSession: true,
    isInternetAvailable: true,
    isSignInComplete: true,
    leadsTo: 'dashboardAndNotification',
  },
])(
  'the app starts with the screen $leadsTo (session $hasSession, online $isInternetAvailable, sign-in complete $isSignInComplete)',
  ({ leadsTo, ...start }) => expect(chooseLanding(start)).toBe(leadsTo),
);

test('a user must sign in again if the app was closed during the sign-in', async () => {
  const person = { dealerCode: '1', dealerName: 'D', designation: 'SE', fullName: 'N', userType: 'U' };
  store.dispatch(setSpecificUserDetails({ ...person, employeeCode: '1', userName: 'n', lob: 'PC' }));
  store.dispatch(setAuthData({ cookie: 'session=1' }));
  store.dispatch(setIsInternetAvailable(true));
  expect(findLanding()).toBe('dashboardAndNotification');
  await growthBookClient.setPayload({ features: { ZEP_LOGIN_FLOW: { defaultValue: true } } });
  expect(findLanding()).toBe('signIn');
  store.dispatch(setAuthData({ zepToken: 'last' }));
  expect(findLanding()).toBe('dashboardAndNotification');
});
