import { store } from '@/core/store/store';
import { isSignInComplete } from '@/shell/session/userDetails';

type Landing = 'signIn' | 'dashboard' | 'dashboardAndNotification';

/**
 * Decides which screen the app starts with. Without a network, any stored session is enough, so that users can reach
 * the work that is saved on the device.
 */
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
