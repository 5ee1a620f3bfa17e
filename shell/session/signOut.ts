import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { axiosInstance, cancelAllRequests } from '@/core/http/client';
import { getUrlFromConfigurations } from '@/core/http/endpoints';
import { toast } from '@/core/screen/toast';
import { removeGrowthBookAttributesForUser } from '@/core/settings/flagClient';
import { isOn } from '@/core/settings/remoteSettings';
import { clearHandOvers, setLoading, setVehicleAvailabilityAlertVisible } from '@/core/store/app';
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

/**
 * Ends the session at the back end. Errors and late responses are ignored, because the user is signed out on the device
 * anyway.
 */
async function endBackEndSession(): Promise<void> {
  if (!store.getState().auth.cookie) return;
  const url = isOn('ZEP_LOGOUT_FLOW')
    ? getUrlFromConfigurations('ZEP_ENQUIRIES', 'LOGOUT')
    : getUrlFromConfigurations('COMMON_MASTERS', 'LOGOUT');
  await withinTime(
    BACK_END_LIMIT_MS,
    axiosInstance.post(url).catch(() => undefined),
  );
}

/** Removes the user's data from the device. Calls `showSignIn` as soon as the saved credentials are deleted. */
export async function removeAuthData(showSignIn = () => {}): Promise<void> {
  // Delete the saved credentials before the sign-in screen opens. Otherwise it would sign the user in again with them.
  await Promise.allSettled([
    encryptedStorage.removeItem(StorageKeys.userCredentials),
    encryptedStorage.removeItem(StorageKeys.biometricEnabled),
    encryptedStorage.removeItem(StorageKeys.fcmToken),
  ]);
  showSignIn();
  store.dispatch(clearLocalData());
  store.dispatch(clearAuthData());
  store.dispatch(clearHandOvers());
  store.dispatch(setVehicleAvailabilityAlertVisible(false));
  store.dispatch(resetDashboardData());
  store.dispatch(resetSendBrochureModal());
  store.dispatch(closeSessionExpiredModal()); // the sign-out request may have opened this dialog
  removeGrowthBookAttributesForUser();
  // Save the signed-out state at once. Otherwise, if the app is closed now, it would start with the ended session next
  // time.
  await persist.flush();
  await deleteDocuments().catch(() => undefined);
  await clearCookies();
}

/**
 * Signs out and opens the sign-in screen. With `delayed`, the screen opens a moment later, when the data is already
 * cleared. With `stayOnScreen`, it doesn't open.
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
 * Signs the user out when the back end no longer accepts the session. Also sends a sign-out request, but opens the
 * sign-in screen without waiting for the response.
 */
export async function leaveEndedSession(): Promise<void> {
  void cancelAllRequests();
  void endBackEndSession();
  await removeAuthData(navigateToLogin);
}

/** Cancels a sign-in that can't be completed. The user stays on the sign-in screen and sees the reason. */
export async function abandonSignIn(message: string): Promise<void> {
  toast.error(message);
  store.dispatch(clearAuthData());
  store.dispatch(setLoading(false));
  await logout(false, true);
}
