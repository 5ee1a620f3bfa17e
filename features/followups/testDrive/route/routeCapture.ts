import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { currentPosition, requestLocationPermission } from '@/platform/location';
import { calculateEntireDistance, type Route, withPosition } from './routeMeasures';

const CLOCK_MS = 1000;
const POSITION_MS = 4000;

/** What the phone measures of a test drive. */
export type DrivenRoute = {
  route: Route;
  /** Minutes and kilometres, with two decimals */
  duration: string;
  distance: string;
};

/** Goes on from what was measured before, when the drive was ended too early. */
export function createRouteCapture(before: { duration: string | number; route: Route }) {
  const secondsBefore = Math.floor(Number(before.duration) * 60) || 0;
  const startedAt = Date.now();
  const capture = createScreenStore(takeOver<{ seconds: number; route: Route }>, {
    seconds: secondsBefore,
    route: before.route,
  });
  let isMeasuring = false;
  let stopTimers = () => {};

  // Android stops an app's timers while another one is in front, but the drive goes on.
  const readClock = () =>
    capture.change({ seconds: secondsBefore + Math.floor((Date.now() - startedAt) / 1000) });

  /** A question may stay open for longer than until the next position. */
  let isAsking = false;
  let isRefusalSaid = false;

  /** Whoever has refused is asked again, and may allow it in the settings meanwhile. Approximate positions jump. */
  async function mayTakePosition(): Promise<boolean> {
    if (isAsking) return false;
    isAsking = true;
    const permission = await requestLocationPermission().catch(() => 'refused');
    isAsking = false;
    if (permission === 'precise') return true;
    if (isMeasuring && !isRefusalSaid) {
      isRefusalSaid = true;
      toast.error(t('createEnquiry.personalInformation.errors.locationPermissionDenied'), {
        description: t('common.actions.desLocation'),
      });
    }
    return false;
  }

  /** Without a signal the route just doesn't grow. */
  async function takePosition() {
    if (!(await mayTakePosition())) return;
    const position = await currentPosition().catch(() => undefined);
    if (position && isMeasuring) capture.change({ route: withPosition(capture.read().route, position) });
  }

  /** The drive ends, or it is given up with its page. */
  function stop() {
    isMeasuring = false;
    stopTimers();
  }

  return {
    capture,

    start() {
      isMeasuring = true;
      const clock = setInterval(readClock, CLOCK_MS);
      const positions = setInterval(() => void takePosition(), POSITION_MS);
      stopTimers = () => {
        clearInterval(clock);
        clearInterval(positions);
      };
      void takePosition();
    },

    stop,

    /** Ends the drive, once. */
    end(): DrivenRoute | undefined {
      if (!isMeasuring) return undefined;
      readClock();
      stop();
      const { route, seconds } = capture.read();
      return { route, duration: (seconds / 60).toFixed(2), distance: calculateEntireDistance(route) };
    },
  };
}
