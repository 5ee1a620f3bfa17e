import * as Device from 'expo-device';

/** Tells whether the device's protection has been removed, so that other apps could read this app's data. */
export async function isDeviceTampered(): Promise<boolean> {
  try {
    return await Device.isRootedExperimentalAsync();
  } catch {
    return false;
  }
}
