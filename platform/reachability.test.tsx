import * as NetInfo from '@react-native-community/netinfo';
import { AppState, type AppStateStatus } from 'react-native';
import { onReachability } from './reachability';

const state = (isConnected: boolean, isInternetReachable: boolean) =>
  ({ isConnected, isInternetReachable }) as NetInfo.NetInfoState;
const online = state(true, true);
const doubtful = state(true, false);
const offline = state(false, false);

let report: NetInfo.NetInfoChangeHandler;
let changeApp: (app: AppStateStatus) => void;
let isServiceThere: boolean;
let url: string;
const said: boolean[] = [];
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => {
  jest.useFakeTimers();
  url = 'https://masters.example';
  jest.mocked(NetInfo.addEventListener).mockImplementation(handler => {
    report = handler;
    return () => undefined;
  });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, handler) => {
    changeApp = handler;
    return { remove: () => undefined };
  });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async asked => {
    if (asked !== url || !isServiceThere) throw new TypeError('Network request failed');
    return new Response(null, { status: 404 });
  });
  said.length = 0;
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('if Android reports no internet access, the app checks whether its own service can be reached', async () => {
  isServiceThere = true;
  const stop = onReachability(
    () => url,
    isReachable => said.push(isReachable),
  );
  report(doubtful);
  await pass(0);
  expect(said).toEqual([true]);
  isServiceThere = false;
  await pass(14);
  expect(said).toEqual([true, false]);
  isServiceThere = true;
  url = 'https://moved.example';
  await pass(10);
  expect(said).toEqual([true, false, true]);
  stop();
});

test('the app counts as offline only after three seconds without a network', async () => {
  const stop = onReachability(
    () => url,
    isReachable => said.push(isReachable),
  );
  report(offline);
  await pass(2);
  report(online);
  await pass(5);
  expect(said).toEqual([true]);

  report(offline);
  await pass(2);
  jest.mocked(NetInfo.refresh).mockImplementation(async () => {
    report(offline); // the network takes a moment to wake up
    return offline;
  });
  changeApp('active');
  await pass(2);
  report(online);
  await pass(5);
  expect(said).toEqual([true, true]);

  report(offline);
  await pass(4);
  expect(said).toEqual([true, true, false]);
  stop();
});
