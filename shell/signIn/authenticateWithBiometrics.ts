import { askForBiometrics, hasBiometricHardware } from '@/platform/biometrics';

/**
 * Asks for the user's fingerprint or face. Returns false if the device has no such hardware, or if the user cancels.
 */
export async function authenticateWithBiometrics(): Promise<boolean> {
  try {
    return (await hasBiometricHardware()) && (await askForBiometrics('Authentication'));
  } catch {
    return false;
  }
}
