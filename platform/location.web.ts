/** A position on the map, in decimal degrees */
export type Position = { latitude: number; longitude: number };

export type LocationPermission = 'precise' | 'approximate' | 'refused' | 'off';

const PERMISSION_DENIED = 1;

function askBrowser(): Promise<Position> {
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      reject,
      { enableHighAccuracy: true, maximumAge: 0, timeout: 10_000 },
    );
  });
}

/**
 * Requests a position, because that makes the browser ask the user for the permission. Returns "refused" only if the
 * permission is refused, not if the position is currently unavailable.
 */
export async function requestLocationPermission(): Promise<LocationPermission> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  if (state !== 'prompt') return state === 'granted' ? 'precise' : 'refused';
  return askBrowser().then(
    () => 'precise',
    (error: GeolocationPositionError) => (error.code === PERMISSION_DENIED ? 'refused' : 'precise'),
  );
}

export const currentPosition = askBrowser;

const FOLLOWING_MS = 4000;

/**
 * Calls back with the current position every few seconds, except while it is unavailable. The notice is ignored,
 * because only Android shows one.
 */
export function followPosition(
  onPosition: (position: Position) => void,
  _notice: { title: string; text: string },
): () => void {
  let isFollowed = true;
  const ask = () =>
    void askBrowser().then(
      position => (isFollowed ? onPosition(position) : undefined),
      () => undefined,
    );
  ask();
  const timer = setInterval(ask, FOLLOWING_MS);
  return () => {
    isFollowed = false;
    clearInterval(timer);
  };
}

export const endFollowing = async (): Promise<void> => undefined;
