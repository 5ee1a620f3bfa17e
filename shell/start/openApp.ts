import { store } from '@/core/store/store';
import { isDeviceTampered } from '@/platform/deviceIntegrity';
import { fetchOfflineData } from '@/services/prefetch';
import { logout } from '@/shell/session/signOut';
import { findLanding } from './landing';
import { loadAppDatas } from './startUp';

/**
 * Prepares the app before it shows the first page, even if a link has opened the app. Returns false if the app may not
 * be used on this device.
 */
export async function openApp(): Promise<boolean> {
  const [isTampered] = await Promise.all([isDeviceTampered(), loadAppDatas()]);
  if (isTampered) return false;
  if (findLanding() !== 'signIn') void fetchOfflineData();
  // There is a cookie, but the sign-in wasn't completed, because the app was closed during it. Sign out, otherwise a
  // link could open pages with this incomplete session, for example without the lead system's token.
  else if (store.getState().auth.cookie) await logout(false, true);
  return true;
}
