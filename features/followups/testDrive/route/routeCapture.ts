import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { currentPosition, requestLocationPermission } from '@/platform/location';
import { fetchRouteMap } from '@/services/zep/testDrives';
import { calculateEntireDistance, encodePolyline, type Route, withPosition } from './routeMeasures';

const CLOCK_MS = 1000;
const POSITION_MS = 4000;

/** What the phone measures of a test drive. */
export type DrivenRoute = {
  route: Route;
  /** Minutes and kilometres, with two decimals */
  duration: string;
  distance: string;
  /** A data address; "" when the service refused it */
  picture: string | null;
};

/** Goes on from what was measured before, when the drive was ended too early. */
export function createRouteCapture(before: { duration: string | number; route: Route }) {
  const secondsBefore = Math.floor(Number(before.duration) * 60) || 0;
  const startedAt = Date.now();
  const capture = createScreenStore(takeOver<{ seconds: number; route: Route; isEnding: boolean }>, {
    seconds: secondsBefore,
    route: before.route,
    isEnding: false,
  });
  let isMeasuring = false;
  let isLeft = false;
  let stopTimers = () => {};

  // Android stops an app's timers while another one is in front, but the drive goes on.
  const readClock = () =>
    capture.change({ seconds: secondsBefore + Math.floor((Date.now() - startedAt) / 1000) });

  /** Without a signal, or without the permission for precise positions, the route just doesn't grow. */
  async function takePosition() {
    const position = await currentPosition().catch(() => undefined);
    if (position && isMeasuring) capture.change({ route: withPosition(capture.read().route, position) });
  }

  function stop() {
    isMeasuring = false;
    stopTimers();
  }

  return {
    capture,

    start() {
      isMeasuring = true;
      isLeft = false;
      const clock = setInterval(readClock, CLOCK_MS);
      let positions: ReturnType<typeof setInterval> | undefined;
      stopTimers = () => {
        clearInterval(clock);
        clearInterval(positions);
      };
      // Asked once: a refused question would come back with every position.
      void requestLocationPermission()
        .catch(() => 'refused')
        .then(permission => {
          if (permission !== 'precise' || !isMeasuring) return;
          void takePosition();
          positions = setInterval(() => void takePosition(), POSITION_MS);
        });
    },

    /** The drive is given up, or its page is. */
    leave() {
      isLeft = true;
      stop();
    },

    /** Ends the drive, once. One that is given up before its picture is there gives nothing. */
    async end(): Promise<DrivenRoute | undefined> {
      if (capture.read().isEnding) return undefined;
      readClock();
      stop();
      capture.change({ isEnding: true });
      const { route, seconds } = capture.read();
      const picture = await getRouteMapUrl(route);
      if (isLeft) return undefined;
      const duration = (seconds / 60).toFixed(2);
      return { route, duration, distance: calculateEntireDistance(route), picture };
    },
  };
}

async function getRouteMapUrl(route: Route): Promise<string | null> {
  const result = await fetchRouteMap({ encodedValue: encodePolyline(route), size: '600x300' });
  if (!result.error) return result.data ?? null;
  toast.error(result.message);
  return '';
}
