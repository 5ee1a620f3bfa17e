import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { isOn } from '@/core/settings/remoteSettings';
import { setLoading } from '@/core/store/app';
import { store } from '@/core/store/store';
import { handleLogin } from '@/shell/session/signIn';
import { authenticateWithBiometrics } from './authenticateWithBiometrics';

async function findSavedSignIn() {
  if (!isOn('BIOMETRIC_ENABLED')) return null;
  if (!(await encryptedStorage.getItem(StorageKeys.biometricEnabled))) return null;
  const saved = await encryptedStorage.getItem(StorageKeys.userCredentials);
  return saved?.username ? saved : null;
}

/**
 * Signs in with the saved user name and password, after the user has confirmed with their fingerprint. Does nothing if
 * the user hasn't switched on the sign-in by fingerprint.
 */
export async function signInAgain(): Promise<void> {
  try {
    const saved = await findSavedSignIn();
    if (!saved) return;
    store.dispatch(setLoading(true));
    if (await authenticateWithBiometrics()) await handleLogin(saved.username, saved.password);
    else store.dispatch(setLoading(false));
  } catch {
    // Ignore the error, because the user can still sign in with the form.
    store.dispatch(setLoading(false));
  }
}
