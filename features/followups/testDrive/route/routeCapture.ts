import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { followPosition, type Position, requestLocationPermission } from '@/platform/location';
import { calculateEntireDistance, type Route, withPosition } from './routeMeasures';

const CLOCK_MS = 1000;
const ASK_AGAIN_MS = 4000;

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
  const capture = createScreenStore(mergeState<{ seconds: number; route: Route }>, {
    seconds: secondsBefore,
    route: before.route,
  });
  let isMeasuring = false;
  let stopFollowing = () => {};
  let clock: ReturnType<typeof setInterval> | undefined;
  let nextQuestion: ReturnType<typeof setTimeout> | undefined;

  // Android stops an app's timers while another one is in front, but the drive goes on.
  const readClock = () =>
    capture.change({ seconds: secondsBefore + Math.floor((Date.now() - startedAt) / 1000) });

  let isRefusalSaid = false;

  function sayRefusal(isSwitchedOff: boolean) {
    if (isRefusalSaid) return;
    isRefusalSaid = true;
    if (isSwitchedOff) toast.error(t('createEnquiry.personalInformation.errors.fetchLocationError'));
    else {
      toast.error(t('createEnquiry.personalInformation.errors.locationPermissionDenied'), {
        description: t('common.actions.desLocation'),
      });
    }
  }

  const addPosition = (position: Position) =>
    capture.change({ route: withPosition(capture.read().route, position) });

  /** Without a signal the route just doesn't grow. Approximate positions jump, and are none. */
  async function captureRoute() {
    const permission = await requestLocationPermission().catch(() => 'refused');
    if (!isMeasuring) return;
    if (permission !== 'precise') {
      sayRefusal(permission === 'off');
      // Whoever has refused may allow it in the settings meanwhile.
      nextQuestion = setTimeout(() => void captureRoute(), ASK_AGAIN_MS);
      return;
    }
    stopFollowing = followPosition(addPosition, {
      title: t('testDriveDetails.headings.testDriveStarted'),
      text: t('testDriveDetails.headings.routeCapturingMessage'),
    });
  }

  /** The drive ends, or it is given up with its page. */
  function stop() {
    isMeasuring = false;
    clearInterval(clock);
    clearTimeout(nextQuestion);
    stopFollowing();
  }

  return {
    capture,

    start() {
      isMeasuring = true;
      clock = setInterval(readClock, CLOCK_MS);
      void captureRoute();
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
