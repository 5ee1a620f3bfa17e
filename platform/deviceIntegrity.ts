import * as Device from 'expo-device';

/** Whether someone has taken the device's protections off, so that other apps could read this one's data. */
export async function isDeviceTampered(): Promise<boolean> {
  try {
    return await Device.isRootedExperimentalAsync();
  } catch {
    return false;
  }
}
