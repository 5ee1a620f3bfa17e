import { router } from 'expo-router';
import { stayBusyForNextScreen } from '@/core/screen/whileBusy';
import { isLockUnknown } from '@/core/settings/featureGates';
import { setGrowthBookAttributesForUser } from '@/core/settings/flagClient';
import { isOn } from '@/core/settings/remoteSettings';
import { setLoading } from '@/core/store/app';
import { resetSessionExpiredFlag } from '@/core/store/modal';
import { persist, store } from '@/core/store/store';
import { getAllCurrenicesList } from '@/services/masters/currencies';
import { fetchOfflineData } from '@/services/prefetch';
import { generateCookie, loginZep, postFCMToken } from './backEndSession';
import { getUserProfileDetails } from './outlets';
import { abandonSignIn } from './signOut';
import { describeMissingDetails } from './userDetails';

/**
 * Completes a sign-in after the identity provider has accepted the user. Opens the dashboard, or shows an error and
 * keeps the user signed out. `endOtherSession` ends the user's session on another device.
 */
export async function continueLoginFlow(endOtherSession: boolean): Promise<void> {
  if (endOtherSession) {
    const takeover = await generateCookie(true);
    if (takeover.error) return abandonSignIn(takeover.message);
  }
  if (isOn('ZEP_LOGIN_FLOW')) {
    const profile = await getUserProfileDetails();
    const login = await loginZep({}, profile?.data);
    const fault = login.error ? login.message : describeMissingDetails();
    if (fault) return abandonSignIn(fault);
  } else {
    void getUserProfileDetails();
  }
  setGrowthBookAttributesForUser();
  // Save the session now, so that the user stays signed in even if they close the app at once.
  await persist.flush();
  void getAllCurrenicesList();
  void postFCMToken();
  void fetchOfflineData();
  store.dispatch(resetSessionExpiredFlag());
  // If overdue follow-ups can lock features for this user, keep showing the busy overlay until the home screen has
  // loaded their number.
  if (isLockUnknown()) void stayBusyForNextScreen();
  else store.dispatch(setLoading(false));
  router.replace('/(protectedTab)/(drawer)/(tabs)/dashboard');
}
