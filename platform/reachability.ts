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

/** Android finds out by asking Google, which some networks don't let through. */
const isInDoubt = ({ isConnected, isInternetReachable }: NetInfoState) =>
  isConnected === true && isInternetReachable === false;

/** The address of one of the app's own services, which may change while the app runs. */
type ServiceAddress = () => string;

/** Whether it answers, whatever it says. */
async function isServiceThere(address: ServiceAddress): Promise<boolean> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), ANSWER_LIMIT_MS);
  try {
    const { signal } = request;
    await fetch(address(), { method: 'HEAD', credentials: 'omit', signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

let question: Promise<boolean> | undefined;

/** Whoever asks while the answer is on its way gets the same one. */
function askService(address: ServiceAddress): Promise<boolean> {
  question ??= isServiceThere(address).finally(() => {
    question = undefined;
  });
  return question;
}

const judge = async (state: NetInfoState, address: ServiceAddress): Promise<boolean | null> =>
  isInDoubt(state) ? askService(address) : state.isInternetReachable;

/** Whether the internet can be reached now; null while the system doesn't know. */
export const isNetworkAvailable = async (address: ServiceAddress): Promise<boolean | null> =>
  judge(await readNetwork(), address);

/** Calls back now and after each change. Returns what ends it. */
export function onReachability(
  address: ServiceAddress,
  listener: (isReachable: boolean) => void,
): () => void {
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
    const isReachable = await judge(state, address);
    if (latest !== state) return;
    // The system has nothing new to say when such a network comes and goes.
    if (isInDoubt(state)) askAgain = setTimeout(() => void follow(state), ASK_AGAIN_MS);
    if (isReachable) {
      stopWaiting();
      listener(true);
    } else {
      // A phone that changes between networks has none for a moment.
      offlineSoon ??= setTimeout(() => listener(false), OFFLINE_AFTER_MS);
    }
  }

  const stopListening = addEventListener(state => void follow(state));
  // What was reported while the phone was locked is over, and its timers stood still.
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
