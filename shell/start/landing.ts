import { store } from '@/core/store/store';
import { isSignInComplete } from '@/shell/session/userDetails';

type Landing = 'signIn' | 'dashboard' | 'dashboardAndNotification';

/** Where a start leads. Without network a stored session is enough: the work on the device must be reachable. */
export function chooseLanding(start: {
  hasSession: boolean;
  isInternetAvailable: boolean;
  isSignInComplete: boolean;
}): Landing {
  if (start.hasSession && !start.isInternetAvailable) return 'dashboard';
  return start.hasSession && start.isSignInComplete ? 'dashboardAndNotification' : 'signIn';
}

export function findLanding(): Landing {
  const { auth, app } = store.getState();
  return chooseLanding({
    hasSession: Boolean(auth.cookie),
    isInternetAvailable: app.isInternetAvailable,
    isSignInComplete: isSignInComplete(),
  });
}
