import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { followPosition, type Position, requestLocationPermission } from '@/platform/location';
import { calculateEntireDistance, type Route, withPosition } from './routeMeasures';

const CLOCK_MS = 1000;
const ASK_AGAIN_MS = 4000;

/** What the phone measures during a test drive. */
export type DrivenRoute = {
  route: Route;
  /** The duration in minutes and the distance in kilometres, both with two decimals */
  duration: string;
  distance: string;
};

/**
 * Creates the recorder for the time and route of a test drive. `before` contains what was already measured if the user
 * ended the drive too early and now continues it.
 */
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

  // Calculate the elapsed time from the start of the drive instead of counting seconds, because Android stops an app's
  // timers while another app is in front.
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

  /**
   * Records the route while the device reports positions. Starts only if the user allows precise positions, because
   * approximate ones jump from place to place.
   */
  async function captureRoute() {
    const permission = await requestLocationPermission().catch(() => 'refused');
    if (!isMeasuring) return;
    if (permission !== 'precise') {
      sayRefusal(permission === 'off');
      // Ask again later, because the user may allow precise positions in the device's settings meanwhile.
      nextQuestion = setTimeout(() => void captureRoute(), ASK_AGAIN_MS);
      return;
    }
    stopFollowing = followPosition(addPosition, {
      title: t('testDriveDetails.headings.testDriveStarted'),
      text: t('testDriveDetails.headings.routeCapturingMessage'),
    });
  }

  /** Stops measuring, because the drive has ended or its page was closed. */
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

    /**
     * Ends the drive and returns what was measured. A second call returns undefined, so that the drive ends only once.
     */
    end(): DrivenRoute | undefined {
      if (!isMeasuring) return undefined;
      readClock();
      stop();
      const { route, seconds } = capture.read();
      return { route, duration: (seconds / 60).toFixed(2), distance: calculateEntireDistance(route) };
    },
  };
}
