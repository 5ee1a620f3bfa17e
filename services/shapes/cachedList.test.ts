import { setIsInternetAvailable } from '@/core/store/app';
import { setSpecificUserDetails } from '@/core/store/auth';
import {
  setAllColorList,
  setAllVariantList,
  setEventCodeList,
  setInActiveEventCodeList,
  setModelList,
  setReasonForPurchaseList,
  setSalesExecutiveList,
  setSourceList,
} from '@/core/store/localData';
import { store } from '@/core/store/store';
import { FetchType } from '@/services/fetchType';
import { fetchAddressList } from '@/services/masters/addresses';
import { fetchColorList, fetchModelList, fetchVarinatList } from '@/services/masters/catalogue';
import { fetchEventCodeList } from '@/services/masters/events';
import { fetchSalesExecutiveList } from '@/services/masters/people';
import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import {
  fetchReasonForPurchaseList,
  fetchSourceList,
  fetchStatusBasedOnDate,
} from '@/services/zep/masterLists';

let isReachable: boolean | null;
jest.mock('@/platform/reachability', () => ({ isNetworkAvailable: async () => isReachable }));

const { OFFLINE, ONLINE } = FetchType;
const cached = [{ _id: '1', value: 'Old' }];
const fresh = [{ _id: '2', value: 'New' }];

beforeEach(async () => {
  await configure({ REASON_FOR_PURCHASE: true });
  answer(() => ({ body: { data: fresh } }));
  store.dispatch(setReasonForPurchaseList(cached));
});

test.each([
  ['from the cache if the caller asks for it', true, OFFLINE, cached, cached],
  ['from the network if the cache is empty', true, OFFLINE, [], fresh],
  ['from the network if the caller asks for fresh data', true, ONLINE, cached, fresh],
  ['from the cache while the app is offline', false, ONLINE, cached, cached],
  ['as an empty list if the app is offline and the cache is empty', false, ONLINE, [], []],
  ['from the cache while the network state is unknown', null, ONLINE, cached, cached],
])('a list of options is loaded %s', async (_case, reachable, fetchType, inCache, expected) => {
  isReachable = reachable;
  store.dispatch(setReasonForPurchaseList(inCache));
  expect(await fetchReasonForPurchaseList()(fetchType)).toMatchObject({ error: false, data: expected });
  expect(store.getState().localData.reasonForPurchaseList).toEqual(inCache);
});

test("a list that the user's role may not see is empty", async () => {
  isReachable = false;
  await configure();
  expect(await fetchReasonForPurchaseList()(OFFLINE)).toEqual({ error: false, data: [] });

  store.dispatch(setSalesExecutiveList([{ _id: '7', value: 'Budi' }]));
  store.dispatch(setSpecificUserDetails({ designation: 'SE' }));
  expect(await fetchSalesExecutiveList()(OFFLINE)).toEqual({ error: false, data: [] });
  expect(sent).toEqual([]);
});

test('while the app is offline, the vehicle drop-downs get their options from the cache', async () => {
  isReachable = false;
  await configure({ APPEND_CODE_ON_VARIANT: true });
  store.dispatch(setIsInternetAvailable(false));
  store.dispatch(
    setModelList([
      { _id: 'M1', value: 'City', manufacturerCode: 'KRV' },
      { _id: 'M2', value: 'Other', manufacturerCode: 'ZZZ' },
    ]),
  );
  store.dispatch(
    setAllVariantList([
      { code: 'V1', name: 'Basic', modelCode: 'M1', manufacturerCode: 'KRV' },
      { code: 'V2', name: 'Sport', modelCode: 'M9', manufacturerCode: 'KRV' },
    ]),
  );
  store.dispatch(
    setAllColorList([{ modelCode: 'M1', variantCode: 'V1', colorCodes: [{ code: 'C1', name: 'Red' }] }]),
  );
  const models = await fetchModelList({ manufactureCode: '' })(OFFLINE);
  expect(models.data).toEqual([{ _id: 'M1', value: 'City', manufacturerCode: 'KRV' }]);
  const variants = await fetchVarinatList({ modelCode: 'M1' })(OFFLINE);
  expect(variants.data).toEqual([{ _id: 'V1', value: 'Basic', displayLabel: 'V1-Basic' }]);
  const colors = await fetchColorList({ modelCode: 'M1', variantCode: 'V1' })(OFFLINE);
  expect(colors.data).toEqual([{ _id: 'C1', value: 'Red' }]);
  expect((await fetchColorList({ modelCode: 'M1', variantCode: 'V2' })(OFFLINE)).data).toEqual([]);
});

test("while the app is offline, lists that aren't cached are empty", async () => {
  store.dispatch(setIsInternetAvailable(false));
  expect(await fetchAddressList('1?status=true', 1)).toEqual({ error: false, data: [] });
  expect(await fetchStatusBasedOnDate('2024-05-01')).toEqual({ error: false, data: [] });
  expect(sent).toEqual([]);
});

test('active and inactive events are cached separately', async () => {
  isReachable = false;
  store.dispatch(setEventCodeList([{ _id: 'A', value: 'Fair' }]));
  store.dispatch(setInActiveEventCodeList([{ _id: 'B', value: 'Gone' }]));
  const ids = async (wholeQuery: string) => {
    const result = await fetchEventCodeList(wholeQuery)(ONLINE);
    return result.error ? undefined : result.data?.map(({ _id }) => _id);
  };
  expect(await ids('?lob=CAR&status=1')).toEqual(['A']);
  expect(await ids('?lob=CAR')).toEqual(['A', 'B']);
});

test("a lead source that is hidden in the settings can't be selected", async () => {
  await configure({ ENQUIRY_SOURCE_HIDE_LIST: ['2'] });
  const row = { lead_source: 'Fair', lead_sub_source: [{ sub_source_id: '5', sub_source: 'Tent' }] };
  answer(() => ({
    body: {
      data: [
        { id: 2, ...row },
        { id: 3, lead_source: 'Web' },
      ],
    },
  }));
  isReachable = true;
  const online = await fetchSourceList()(ONLINE);
  expect(online.enquiryIgnoreList).toEqual([
    { _id: '2', value: 'Fair', subSourceList: [{ _id: '5', value: 'Tent' }], disabled: true },
    { _id: '3', value: 'Web', subSourceList: null, disabled: false },
  ]);

  isReachable = false;
  store.dispatch(setSourceList([{ _id: '2', value: 'Fair' }]));
  expect(await fetchSourceList()(ONLINE)).toEqual({
    error: false,
    enquiryIgnoreList: [{ _id: '2', value: 'Fair', disabled: true }],
    response: null,
  });
});
