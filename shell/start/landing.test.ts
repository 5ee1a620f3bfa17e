import { chooseLanding } from './landing';

test.each([
  { hasSession: false, isInternetAvailable: true, hasCompleteUserDetails: false, leadsTo: 'signIn' },
  { hasSession: false, isInternetAvailable: false, hasCompleteUserDetails: true, leadsTo: 'signIn' },
  { hasSession: true, isInternetAvailable: true, hasCompleteUserDetails: false, leadsTo: 'signIn' },
  { hasSession: true, isInternetAvailable: false, hasCompleteUserDetails: false, leadsTo: 'dashboard' },
  {
    hasSession: true,
    isInternetAvailable: true,
    hasCompleteUserDetails: true,
    leadsTo: 'dashboardAndNotification',
  },
])(
  'session $hasSession, network $isInternetAvailable, details $hasCompleteUserDetails: $leadsTo',
  ({ leadsTo, ...start }) => expect(chooseLanding(start)).toBe(leadsTo),
);
