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

/** Takes a person whose tokens are accepted to the dashboard, or back to signing in. */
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
  // Whoever closes the app now has signed in all the same.
  await persist.flush();
  void getAllCurrenicesList();
  void postFCMToken();
  void fetchOfflineData();
  store.dispatch(resetSessionExpiredFlag());
  // Whom overdue follow-ups can lock waits on, until the home screen knows whether they do.
  if (isLockUnknown()) void stayBusyForNextScreen();
  else store.dispatch(setLoading(false));
  router.replace('/(protectedTab)/(drawer)/(tabs)/dashboard');
}
