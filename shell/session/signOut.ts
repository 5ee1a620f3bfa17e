import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { axiosInstance, cancelAllRequests } from '@/core/http/client';
import { getUrlFromConfigurations } from '@/core/http/endpoints';
import { toast } from '@/core/screen/toast';
import { removeGrowthBookAttributesForUser } from '@/core/settings/flagClient';
import { isOn } from '@/core/settings/remoteSettings';
import { clearHandOvers, setLoading } from '@/core/store/app';
import { clearAuthData } from '@/core/store/auth';
import { resetDashboardData } from '@/core/store/dashboardScreen';
import { clearLocalData } from '@/core/store/localData';
import { closeSessionExpiredModal } from '@/core/store/modal';
import { resetSendBrochureModal } from '@/core/store/sendBrochureModal';
import { persist, store } from '@/core/store/store';
import { clearCookies } from '@/platform/cookieJar';
import { deleteDocuments } from '@/platform/files';
import { withinTime } from '@/platform/withinTime';
import { navigateToLogin } from './signInRoutes';

const BACK_END_LIMIT_MS = 5000;
const SCREEN_DELAY_MS = 100;

/** Ends the session on the server, which must not keep anyone from signing out here. */
async function endBackEndSession(): Promise<void> {
  if (!store.getState().auth.cookie) return;
  const address = isOn('ZEP_LOGOUT_FLOW')
    ? getUrlFromConfigurations('ZEP_ENQUIRIES', 'LOGOUT')
    : getUrlFromConfigurations('COMMON_MASTERS', 'LOGOUT');
  await withinTime(
    BACK_END_LIMIT_MS,
    axiosInstance.post(address).catch(() => undefined),
  );
}

/** Removes all that belongs to the session. `showSignIn` may change the route. */
export async function removeAuthData(showSignIn = () => {}): Promise<void> {
  // Before the sign-in screen shows: it would sign in again with what it finds.
  await Promise.allSettled([
    encryptedStorage.removeItem(StorageKeys.userCredentials),
    encryptedStorage.removeItem(StorageKeys.biometricEnabled),
    encryptedStorage.removeItem(StorageKeys.fcmToken),
  ]);
  showSignIn();
  store.dispatch(clearLocalData());
  store.dispatch(clearAuthData());
  store.dispatch(clearHandOvers());
  store.dispatch(resetDashboardData());
  store.dispatch(resetSendBrochureModal());
  store.dispatch(closeSessionExpiredModal()); // telling the back end may have been what opened it
  removeGrowthBookAttributesForUser();
  // An app that is closed right now must not open with the session that has just ended.
  await persist.flush();
  await deleteDocuments().catch(() => undefined);
  await clearCookies();
}

/** `delayed`: clears first and shows the sign-in screen a moment later. `stayOnScreen`: changes no route. */
export async function logout(delayed = false, stayOnScreen = false): Promise<void> {
  void cancelAllRequests();
  await endBackEndSession();
  await removeAuthData(() => {
    if (stayOnScreen) return;
    if (delayed) setTimeout(navigateToLogin, SCREEN_DELAY_MS);
    else navigateToLogin();
  });
}

/** For a session that the back end has ended: nobody waits for its word, and the sign-in screen comes at once. */
export async function leaveEndedSession(): Promise<void> {
  void cancelAllRequests();
  void endBackEndSession();
  await removeAuthData(navigateToLogin);
}

/** Ends a sign-in that can't go on: the person stays on the sign-in screen and is told why. */
export async function abandonSignIn(message: string): Promise<void> {
  toast.error(message);
  store.dispatch(clearAuthData());
  store.dispatch(setLoading(false));
  await logout(false, true);
}
