import { store } from '@/core/store/store';
import { isDeviceTampered } from '@/platform/deviceIntegrity';
import { fetchOfflineData } from '@/services/prefetch';
import { logout } from '@/shell/session/signOut';
import { findLanding } from './landing';
import { loadAppDatas } from './startUp';

/** What comes before any route, also one that a link opens. Answers whether the app may be used on this device. */
export async function openApp(): Promise<boolean> {
  const [isTampered] = await Promise.all([isDeviceTampered(), loadAppDatas()]);
  if (isTampered) return false;
  if (findLanding() !== 'signIn') void fetchOfflineData();
  // The app was closed in the midst of a sign-in: half a session opens no route.
  else if (store.getState().auth.cookie) await logout(false, true);
  return true;
}
