export type Landing = 'signIn' | 'dashboard' | 'dashboardAndNotification';

/** Where a start leads. Without network a stored session is enough: the work on the device must be reachable. */
export function chooseLanding(start: {
  hasSession: boolean;
  isInternetAvailable: boolean;
  hasCompleteUserDetails: boolean;
}): Landing {
  if (start.hasSession && !start.isInternetAvailable) return 'dashboard';
  return start.hasSession && start.hasCompleteUserDetails ? 'dashboardAndNotification' : 'signIn';
}
