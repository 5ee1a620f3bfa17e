import { askForBiometrics, hasBiometricHardware } from '@/platform/biometrics';

/** Whether the device knows its user. Without the hardware, or when the prompt is cancelled, it doesn't. */
export async function authenticateWithBiometrics(): Promise<boolean> {
  try {
    return (await hasBiometricHardware()) && (await askForBiometrics('Authentication'));
  } catch {
    return false;
  }
}
