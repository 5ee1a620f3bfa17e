import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

/** In decimal degrees */
export type Position = { latitude: number; longitude: number };

/** Approximate positions are off by a kilometre, and jump. */
export type LocationPermission = 'precise' | 'approximate' | 'refused';

/** Asks the user, unless that has been answered for good. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  const { granted, android } = await requestForegroundPermissionsAsync();
  if (!granted) return 'refused';
  return android?.accuracy === 'coarse' ? 'approximate' : 'precise';
}

const LONGEST_WAIT = 10_000;

/** Where the device is now. Fails when that can't be told within ten seconds; it never opens a dialog. */
export async function currentPosition(): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error('The device tells no position')), LONGEST_WAIT);
  });
  // Less accurate ones are good to a hundred metres: a parked car would drive. The interval is the greatest age.
  const options = { accuracy: Accuracy.High, timeInterval: 0, mayShowUserSettingsDialog: false };
  try {
    const { coords } = await Promise.race([getCurrentPositionAsync(options), tooLate]);
    return { latitude: coords.latitude, longitude: coords.longitude };
  } finally {
    clearTimeout(timer);
  }
}
