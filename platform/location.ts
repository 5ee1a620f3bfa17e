import {
  Accuracy,
  getCurrentPositionAsync,
  hasServicesEnabledAsync,
  hasStartedLocationUpdatesAsync,
  type LocationObject,
  requestForegroundPermissionsAsync,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
} from 'expo-location';
import { defineTask } from 'expo-task-manager';
import { withinTime } from './withinTime';

/** In decimal degrees */
export type Position = { latitude: number; longitude: number };

/** Approximate positions are off by a kilometre, and jump. The location can also be switched off for all apps. */
export type LocationPermission = 'precise' | 'approximate' | 'refused' | 'off';

/** Asks the user, unless that has been answered for good. */
export async function requestLocationPermission(): Promise<LocationPermission> {
  const { granted, android } = await requestForegroundPermissionsAsync();
  if (!granted) return 'refused';
  if (android?.accuracy === 'coarse') return 'approximate';
  return (await hasServicesEnabledAsync()) ? 'precise' : 'off';
}

const positionOf = ({ coords: { latitude, longitude } }: LocationObject): Position => ({
  latitude,
  longitude,
});

const LONGEST_WAIT = 10_000;

/** Where the device is now. Fails when that can't be told within ten seconds; it never opens a dialog. */
export async function currentPosition(): Promise<Position> {
  // Less accurate ones are good to a hundred metres: a parked car would drive. The interval is the greatest age.
  const options = { accuracy: Accuracy.High, timeInterval: 0, mayShowUserSettingsDialog: false };
  const location = await withinTime(LONGEST_WAIT, getCurrentPositionAsync(options));
  if (!location) throw new Error('The device tells no position');
  return positionOf(location);
}

const FOLLOWING = 'positions';
const FOLLOWING_MS = 4000;

let follower: ((position: Position) => void) | undefined;

defineTask<{ locations?: LocationObject[] } | null>(FOLLOWING, async ({ data }) => {
  for (const location of data?.locations ?? []) follower?.(positionOf(location));
});

/**
 * Calls back with each position from now on, also while another app is in front or the phone is locked: Android shows the
 * notice meanwhile. The location must be allowed already. Returns what ends it.
 */
export function followPosition(
  onPosition: (position: Position) => void,
  notice: { title: string; text: string },
): () => void {
  follower = onPosition;
  let nextAttempt: ReturnType<typeof setTimeout> | undefined;

  async function start() {
    try {
      await startLocationUpdatesAsync(FOLLOWING, {
        accuracy: Accuracy.High,
        timeInterval: FOLLOWING_MS,
        distanceInterval: 0,
        foregroundService: {
          notificationTitle: notice.title,
          notificationBody: notice.text,
          killServiceOnDestroy: true,
        },
      });
    } catch (error) {
      // Android refuses it while the app isn't in front, as in the moment after the question for the permission.
      console.warn('The device tells no positions yet:', error);
      if (follower === onPosition) nextAttempt = setTimeout(() => (started = start()), FOLLOWING_MS);
    }
  }

  let started = start();
  return () => {
    follower = undefined;
    clearTimeout(nextAttempt);
    void started.then(endFollowing);
  };
}

/** Android goes on by itself after an app that was ended in the midst of it. */
export async function endFollowing(): Promise<void> {
  try {
    const isStarted = await hasStartedLocationUpdatesAsync(FOLLOWING);
    if (isStarted && !follower) await stopLocationUpdatesAsync(FOLLOWING);
  } catch (error) {
    console.warn('Positions may still be asked for:', error);
  }
}
