import { dismissed, toasts } from '@/backend/toasts';
import { axiosInstance, cancelAllRequests } from '@/core/http/client';
import { setIsInternetAvailable } from '@/core/store/app';
import { setAuthData, setSpecificUserDetails } from '@/core/store/auth';
import {
  clearLocalData,
  setBuyerTypeList,
  setEventCodeList,
  setInActiveEventCodeList,
  setReasonForPurchaseList,
  setSalesExecutiveList,
  setSourceList,
} from '@/core/store/localData';
import { store } from '@/core/store/store';
import { fetchOfflineData } from './prefetch';
import { answer, configure, sent } from './testing/cannedAnswers';

let isReachable = true;
jest.mock('@/platform/reachability', () => ({ isNetworkAvailable: async () => isReachable }));

const old = [{ _id: 'old', value: 'Old' }];
const lists = () => store.getState().localData;
const variant = { code: 'V', name: 'Basic', modelCode: 'M', manufacturerCode: 'KRV' };

/** A single response body that suits the requests to all services. */
const everything = {
  data: [{ ...variant, colorCodes: [], id: '1', lead_source: 'Web', type: 'T', value: 'Type' }],
  Items: [{ id: '1', buyer_type: 'First' }],
};

beforeEach(async () => {
  // Cancel the requests that failed in the previous test. If an error doesn't contain its request, the HTTP client
  // still counts the request as running, and the prefetch would wait for it.
  await cancelAllRequests();
  await configure();
  isReachable = true;
  store.dispatch(setIsInternetAvailable(true));
  store.dispatch(setAuthData({ currentOutlet: { _id: 'KRV-1', name: 'North' } }));
  store.dispatch(setSpecificUserDetails({ userId: 'KRV-1-7', lob: 'CAR', designation: 'SE' }));
  store.dispatch(clearLocalData());
  for (const setList of [setBuyerTypeList, setReasonForPurchaseList, setSalesExecutiveList, setSourceList]) {
    store.dispatch(setList(old));
  }
  store.dispatch(setEventCodeList([{ _id: 'active', value: 'Fair' }]));
  store.dispatch(setInActiveEventCodeList(old));
});

test("if the prefetch for offline use can't load a list, the cached list is kept", async () => {
  answer(({ path }) => (path.includes('/buyer-type') ? { status: 500, body: '' } : { body: everything }));
  await fetchOfflineData();
  expect(lists()).toMatchObject({
    sourceList: [{ _id: '1', value: 'Web', subSourceList: null }],
    allVariantList: [variant],
    inActiveEventCodeList: [{ _id: 'V', value: 'Basic' }],
    buyerTypeList: old,
    reasonForPurchaseList: [],
    salesExecutiveList: [],
  });
  expect(sent.filter(({ path }) => path.startsWith('/masters/events')).map(({ path }) => path)).toEqual([
    '/masters/events?sort=status&lob=CAR&dealerCode=KRV-1&status=1',
    '/masters/events?sort=status&lob=CAR&dealerCode=KRV-1&status=2',
  ]);
  expect(toasts).toEqual([expect.stringMatching(/^loading: /)]);
  expect(dismissed).toHaveLength(1);
});

test('the prefetch for offline use waits until the home screen has loaded', async () => {
  let isHomeScreenAnswered = false;
  let underWay = 0;
  let most = 0;
  answer(async ({ path }) => {
    if (path === '/home') {
      await new Promise(resolve => setTimeout(resolve, 400));
      isHomeScreenAnswered = true;
      return { body: {} };
    }
    expect(isHomeScreenAnswered).toBe(true);
    most = Math.max(most, ++underWay);
    await new Promise(resolve => setImmediate(resolve));
    underWay -= 1;
    return { body: everything };
  });
  await Promise.all([fetchOfflineData(), axiosInstance.get('/home')]);
  expect(most).toBe(4);
  expect(lists().sourceList).not.toEqual(old);
});

test('if the app starts offline, the cached lists are kept', async () => {
  await configure({ REASON_FOR_PURCHASE: true });
  isReachable = false;
  store.dispatch(setIsInternetAvailable(false));
  store.dispatch(setSpecificUserDetails({ designation: 'SALESGM' }));
  answer(() => Promise.reject(new Error('Network Error')));
  const before = lists();
  await fetchOfflineData();
  expect(lists()).toEqual(before);
  expect([toasts.length, dismissed.length]).toEqual([1, 1]);
});

test("if the user switches to another outlet during the prefetch for offline use, the loaded lists aren't cached", async () => {
  answer(async () => {
    store.dispatch(setAuthData({ currentOutlet: { _id: 'KRV-2', name: 'South' } }));
    return { body: everything };
  });
  const before = lists();
  await fetchOfflineData();
  expect(lists().sourceList).toEqual(before.sourceList);
  expect(lists().allVariantList).toEqual(before.allVariantList);
});

test('when the session ends, the prefetch for offline use stops', async () => {
  answer(() => {
    void cancelAllRequests();
    return { body: everything };
  });
  await fetchOfflineData();
  expect(sent.length).toBeLessThanOrEqual(4); // the requests that are sent at the same time
  expect([toasts.length, dismissed.length]).toEqual([1, 1]);
});
