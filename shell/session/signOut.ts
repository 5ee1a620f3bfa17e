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

/** Ends the session on the server. If that fails or takes too long, the user is signed out here anyway. */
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

/** Removes everything that belongs to the session. `showSignIn` is called once the sign-in screen can be opened. */
export async function removeAuthData(showSignIn = () => {}): Promise<void> {
  // Delete the saved credentials first: the sign-in screen would use them to sign the user in again.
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
  store.dispatch(closeSessionExpiredModal()); // the request to the back end may have opened this dialog
  removeGrowthBookAttributesForUser();
  // Store the signed-out state now: if the app is closed at once, it must not open with the ended session again.
  await persist.flush();
  await deleteDocuments().catch(() => undefined);
  await clearCookies();
}

/**
 * Signs out. `delayed` clears everything first and opens the sign-in screen a moment later. `stayOnScreen` doesn't
 * change the route.
 */
export async function logout(delayed = false, stayOnScreen = false): Promise<void> {
  void cancelAllRequests();
  await endBackEndSession();
  await removeAuthData(() => {
    if (stayOnScreen) return;
    if (delayed) setTimeout(navigateToLogin, SCREEN_DELAY_MS);
    else navigateToLogin();
  });
}

/**
 * Leaves a session that the back end has ended. It doesn't wait for the back end, so the sign-in screen opens at once.
 */
export async function leaveEndedSession(): Promise<void> {
  void cancelAllRequests();
  void endBackEndSession();
  await removeAuthData(navigateToLogin);
}

/** Cancels a sign-in that can't be completed: the user stays on the sign-in screen and sees the reason. */
export async function abandonSignIn(message: string): Promise<void> {
  toast.error(message);
  store.dispatch(clearAuthData());
  store.dispatch(setLoading(false));
  await logout(false, true);
}
