import { store } from '@/core/store/store';
import { isDeviceTampered } from '@/platform/deviceIntegrity';
import { fetchOfflineData } from '@/services/prefetch';
import { logout } from '@/shell/session/signOut';
import { findLanding } from './landing';
import { loadAppDatas } from './startUp';

/**
 * Prepares the app before any route opens, including one that a link opens. Returns whether the app may be used on this
 * device.
 */
export async function openApp(): Promise<boolean> {
  const [isTampered] = await Promise.all([isDeviceTampered(), loadAppDatas()]);
  if (isTampered) return false;
  if (findLanding() !== 'signIn') void fetchOfflineData();
  // The app was closed during a sign-in. Sign out, because an incomplete session must not open any route.
  else if (store.getState().auth.cookie) await logout(false, true);
  return true;
}
