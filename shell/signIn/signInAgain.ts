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

/** Signs in with the saved credentials of the last time, if the user has switched on the screen lock. */
export async function signInAgain(): Promise<void> {
  try {
    const saved = await findSavedSignIn();
    if (!saved) return;
    store.dispatch(setLoading(true));
    if (await authenticateWithBiometrics()) await handleLogin(saved.username, saved.password);
    else store.dispatch(setLoading(false));
  } catch {
    // The user can still type their credentials into the form.
    store.dispatch(setLoading(false));
  }
}
