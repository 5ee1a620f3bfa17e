import {
  addEventListener,
  fetch as readNetwork,
  type NetInfoState,
  refresh,
} from '@react-native-community/netinfo';
import { AppState } from 'react-native';

const ANSWER_LIMIT_MS = 5000;
const ASK_AGAIN_MS = 10_000;
const OFFLINE_AFTER_MS = 3000;

/**
 * Tells whether the device has a network but the system reports that the internet can't be reached. The system may be
 * wrong: Android checks this by contacting Google, which some networks block.
 */
const isInDoubt = ({ isConnected, isInternetReachable }: NetInfoState) =>
  isConnected === true && isInternetReachable === false;

/**
 * Returns the URL of one of the app's own services. A function, because the URL can change while the app is running.
 */
type GetServiceUrl = () => string;

/** Tells whether the service sends any response, even an error. */
async function isServiceThere(getUrl: GetServiceUrl): Promise<boolean> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), ANSWER_LIMIT_MS);
  try {
    const { signal } = request;
    await fetch(getUrl(), { method: 'HEAD', credentials: 'omit', signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

let question: Promise<boolean> | undefined;

/** Calls `isServiceThere`. Calls during a running check share its result. */
function askService(getUrl: GetServiceUrl): Promise<boolean> {
  question ??= isServiceThere(getUrl).finally(() => {
    question = undefined;
  });
  return question;
}

const judge = async (state: NetInfoState, getUrl: GetServiceUrl): Promise<boolean | null> =>
  isInDoubt(state) ? askService(getUrl) : state.isInternetReachable;

/** Tells whether the internet can be reached now. Null if the system doesn't know. */
export const isNetworkAvailable = async (getUrl: GetServiceUrl): Promise<boolean | null> =>
  judge(await readNetwork(), getUrl);

/** Calls back with the current state and after each change. Returns a function that stops the calls. */
export function onReachability(getUrl: GetServiceUrl, listener: (isReachable: boolean) => void): () => void {
  let latest: NetInfoState | undefined;
  let askAgain: ReturnType<typeof setTimeout> | undefined;
  let offlineSoon: ReturnType<typeof setTimeout> | undefined;

  function stopWaiting() {
    clearTimeout(offlineSoon);
    offlineSoon = undefined;
  }

  async function follow(state: NetInfoState) {
    latest = state;
    clearTimeout(askAgain);
    const isReachable = await judge(state, getUrl);
    if (latest !== state) return;
    // On a network that blocks Google, the system doesn't report later changes of the connection, so check again
    // regularly.
    if (isInDoubt(state)) askAgain = setTimeout(() => void follow(state), ASK_AGAIN_MS);
    if (isReachable) {
      stopWaiting();
      listener(true);
    } else {
      // Wait before reporting this, because a phone that switches between networks is offline for a moment.
      offlineSoon ??= setTimeout(() => listener(false), OFFLINE_AFTER_MS);
    }
  }

  const stopListening = addEventListener(state => void follow(state));
  // Check again when the app returns to the front: after the phone was locked, the last state is outdated, and timers
  // didn't run.
  const appState = AppState.addEventListener('change', state => {
    if (state !== 'active') return;
    stopWaiting();
    void refresh();
  });
  return () => {
    latest = undefined;
    clearTimeout(askAgain);
    stopWaiting();
    stopListening();
    appState.remove();
  };
}
