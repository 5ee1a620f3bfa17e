import * as LocalAuthentication from 'expo-local-authentication';

export const hasBiometricHardware = () => LocalAuthentication.hasHardwareAsync();

export async function askForBiometrics(message: string): Promise<boolean> {
  const { success } = await LocalAuthentication.authenticateAsync({ promptMessage: message });
  return success;
}
