import { askForBiometrics, hasBiometricHardware } from '@/platform/biometrics';

/**
 * Asks for the user's fingerprint or face. Returns false if the user cancels, or if the device has no sensor for this.
 */
export async function authenticateWithBiometrics(): Promise<boolean> {
  try {
    return (await hasBiometricHardware()) && (await askForBiometrics('Authentication'));
  } catch {
    return false;
  }
}
