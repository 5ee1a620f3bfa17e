import { day } from '@/backend/records/days';
import { signInApp } from '@/backend/signedInApp';
import { store } from '@/core/store/store';
import * as content from '@/services/content';
import * as dealerManagement from '@/services/dealerManagement';
import { FetchType } from '@/services/fetchType';
import * as fileContent from '@/services/fileContent';
import { fetchOfflineData } from '@/services/prefetch';
import * as recordStore from '@/services/recordStore';
import { listWith, testEvery, testKeptTypes, testOtherForms } from '@/services/testing/everyOperation';
import * as website from '@/services/website';
import * as addresses from './addresses';
import * as catalogue from './catalogue';
import * as currencies from './currencies';
import * as events from './events';
import * as financiers from './financiers';
import * as people from './people';
import * as personal from './personal';
import * as prices from './prices';
import * as stock from './stock';
import * as testDriveVehicles from './testDriveVehicles';
import * as userApps from './userApps';

// Calls each operation of the common masters service and of the smaller services on the local back end.

const { ONLINE } = FetchType;
const outlet = '7001001';
const wholeQuery = `?lob=PC&dealerCode=${outlet}`;

beforeAll(() =>
  signInApp('general', {
    COMPANY_TYPE: true,
    REPRESENTATIVE_ROLE: true,
    REASON_FOR_PURCHASE: true,
    FLEET_PURCHASE_TYPE: true,
    COMPANY_LEGAL_FORM: true,
  }),
);

test('the prefetch for offline use loads every list that a general manager may see', async () => {
  await fetchOfflineData();
  const lists = Object.entries(store.getState().localData);
  const empty = lists.flatMap(([name, list]) => (Array.isArray(list) && list.length === 0 ? [name] : []));
  const ofOthers = ['salesExecutivesUnderTeamLeaderList', 'variantList', 'colorList', 'localSavedEnquiry'];
  expect(new Set(empty)).toEqual(new Set(ofOthers));
});

testEvery(people, {
  fetchSalesExecutiveList: [
    ask => ask()(ONLINE),
    { data: listWith({ _id: '1003', value: 'Rangga Aditama', designation: 'SE' }) },
  ],
  fetchTeamLeaderList: [ask => ask()(ONLINE), { data: listWith({ _id: '2001', designation: 'TL' }) }],
  fetchShowRoomsManagerList: [ask => ask()(ONLINE), { data: [{ _id: '3001', designation: 'SM' }] }],
  fetchMembersBasedOnRole: [
    ask => ask({ appendUserIdToList: true, concatenateDealerCode: true })(ONLINE),
    { data: listWith({ _id: `${outlet}-4001`, value: 'Surya Adhikara' }) },
  ],
  getAllTeamLeads: [
    ask => ask({ currentOutletId: outlet, lob: 'PC', userId: `${outlet}-2001` }),
    { data: { leader: { code: '2001' } } },
  ],
  getMembersBasedOnTeams: [
    async ask => ({ error: false, data: await ask('2001') }),
    { data: listWith({ _id: `${outlet}-1003`, value: 'Rangga Aditama' }) },
  ],
  getAllOutletMember: [ask => ask({ outletId: outlet, lob: 'PC' }), { data: listWith({ code: '2001' }) }],
  // Empty, because only team leaders have this list and the test's user is a manager.
  fetchSalesExecutivesUnderTeamLeader: [ask => ask()(ONLINE), { data: [] }],
});

testEvery(catalogue, {
  fetchManufactureList: [ask => ask()(ONLINE), { data: listWith({ _id: 'KRV', value: 'Karvon' }) }],
  fetchModelList: [ask => ask()(ONLINE), { data: listWith({ _id: 'ELG', manufacturerCode: 'KRV' }) }],
  fetchVarinatList: [ask => ask({ modelCode: 'ELG' })(ONLINE), { data: listWith({ _id: 'ELG24D' }) }],
  fetchColorList: [
    ask => ask({ modelCode: 'ELG', variantCode: 'ELG24D' })(ONLINE),
    { data: listWith({ _id: 'PTM', value: 'Pearl White' }) },
  ],
  fetchAllModelList: [ask => ask({ manufactureCode: 'VLM' }), { data: listWith({ _id: 'VLMSTR' }) }],
  fetchAllVarinatList: [
    ask => ask(),
    { data: listWith({ _id: 'VLMSTR1' }), response: { data: listWith({ modelCode: 'VLMSTR' }) } },
  ],
  fetchAllColorList: [ask => ask(), { response: { data: listWith({ variantCode: 'ELG24D' }) } }],
  fetchVarientGraphList: [
    ask => ask('?status=true&modelCodes=ELG,GTR&lob=PC'),
    { data: listWith({ _id: 'GTR50' }) },
  ],
  fetchSalesTypeList: [ask => ask()(ONLINE), { data: listWith({ _id: 'RTL', value: 'Retail' }) }],
});

testEvery(stock, {
  fetchDmsList: [ask => ask({ modelCode: 'ELG' }), { data: listWith({ modelName: 'Elang' }) }],
  fetchStockListBasedOnMVCStockCount: [
    ask => ask({ modelCode: 'ELG' }),
    {
      data: listWith({ modelCode: 'ELG', colors: listWith({ colorCode: 'PTM' }) }),
      modelList: [{ modelName: 'Elang', count: expect.any(Number) }],
    },
  ],
});

testEvery(prices, {
  fetchSellingPrice: [
    ask => ask(`${wholeQuery}&salesType=RTL&modelCode=ELG&variantCode=ELG24D&colorCode=PTM`),
    { data: 512_300_000 },
  ],
  fetchTaxChargeDiscountList: [ask => ask('TAX'), { data: listWith({ _id: 'PPN', actual_value: 11 }) }],
  fetchTaxChargesDiscountDetails: [
    async ask => ({ error: false, ...(await ask()) }),
    {
      taxes: listWith({ _id: 'PPN' }),
      charges: listWith({ _id: 'BBN' }),
      discounts: listWith({ _id: 'PROMO-TVQ' }),
    },
  ],
  fetchVehicleChargesMapping: [
    ask => ask('ELG', 'ELG24D', 'RTL'),
    { data: { taxList: ['PPN'], chargeList: ['BBN'], discountList: ['PROMO'] } },
  ],
});

testEvery(events, {
  addEventAction: [
    ask =>
      ask({
        code: 'EVT1',
        name: 'New Exhibition',
        type: '1',
        dealerCode: [outlet],
        startDate: day(-1), // so that the event has begun in every time zone
        endDate: day(1),
        inquiryDate: day(2),
      }),
    {},
  ],
  fetchEventCodeList: [
    ask => ask(`${wholeQuery}&status=1`)(ONLINE),
    { data: listWith({ _id: 'EVT1', value: 'New Exhibition' }) },
  ],
  fetchSourceEvents: [ask => ask(), { data: [{ _id: 'EVT1' }, { _id: 'EVT2601' }, { _id: 'EVT2602' }] }],
  addCancleReason: [ask => ask('?lob=PC', { cancelRemarks: 'Rain', status: 2, eventCodes: ['EVT1'] }), {}],
  fetchEventList: [
    ask => ask(`${wholeQuery}&pageNumber=1&pageSize=10&eventCode=EVT1`),
    { data: { data: [{ code: 'EVT1', status: 2 }], totalRecords: 1 } },
  ],
  fetchEventTypeList: [
    ask => ask('IDN/category/event_type?lob=PC'),
    { data: listWith({ _id: '1', value: 'Exhibition' }) },
  ],
});

testEvery(addresses, {
  fetchAddressList: [
    ask => ask('2?status=true&level1Name=Banten&pageNumber=1&pageSize=25', 2),
    { data: [{ value: 'Kota Tangerang Selatan' }], totalCount: 1 },
  ],
  fetchPlaces: [
    ask => ask(3, { level: 2, id: 'jawa-barat/kota-bandung', name: 'Kota Bandung' }),
    { data: listWith({ value: 'Coblong' }), totalCount: 3 },
  ],
  fetchPlacesLike: [
    ask => ask(1, { pageNumber: 1, searchText: 'jawa' }),
    { data: listWith({ value: 'Jawa Timur' }), totalCount: 3 },
  ],
  fetchPostalCodes: [ask => ask('40135'), { data: [{ addressLevel4: { name: 'Dago' } }] }],
  fetchAddressOneList: [
    ask => ask('/1?lob=PC'),
    { data: listWith({ addressLevel1: expect.objectContaining({ name: 'Bali' }) }) },
  ],
  fetAddressOneList: [ask => ask(), { data: { addressLevel1: { name: 'DKI Jakarta' } } }],
});

testEvery(personal, {
  fetchGenderList: [
    ask => ask('IDN/category/employee_gender')(ONLINE),
    { data: listWith({ _id: 'F', value: 'Female' }) },
  ],
  fetchMaritalStatus: [
    ask => ask('IDN/category/marital_status'),
    { data: listWith({ _id: 'M', value: 'Married' }) },
  ],
  fetchIdProofList: [ask => ask('employee_id_proof1'), { data: listWith({ _id: 'KTP' }) }],
  fetchIdProof: [
    ask => ask(),
    { data: { proofList1: listWith({ _id: 'KTP' }), proofList2: listWith({ _id: 'SIM' }) } },
  ],
});

testEvery(currencies, {
  fetchBaseCurrenciesList: [
    ask => ask('IDN/category/base_currency'),
    { data: [{ type: 'IDR', exchangeRate: 1 }] },
  ],
  getAllCurrenicesList: [
    async ask => {
      await ask();
      return { error: false, data: store.getState().auth.currency };
    },
    { data: [{ _id: 'IDR' }, { _id: 'USD', exchangeRate: 0.0000625 }, { _id: 'SGD' }] },
  ],
});

testEvery(financiers, {
  fetchBankList: [ask => ask(), { data: listWith({ value: 'Adhika Finance' }) }],
});

testEvery(testDriveVehicles, {
  fetchTestDriveVehicleList: [
    ask => ask('ELG'),
    { data: listWith({ value: 'Elang', registartionNumber: expect.any(String) }) },
  ],
});

testEvery(userApps, {
  updateUserApps: [ask => ask({ defaultApp: 'DMS' }), { data: listWith({ app: 'DMS', default: true }) }],
  fetchUserAppAccesses: [ask => ask(), { data: listWith({ app: 'DMS', default: true }) }],
});

testEvery(recordStore, {
  fetchUserAvailabiltyStatusList: [ask => ask(), { data: listWith({ _id: '1', value: 'Available' }) }],
  fetchTenureList: [ask => ask(), { data: listWith({ _id: '12', value: '12' }) }],
  fetchReasonForRequestToLostList: [
    ask => ask('1663751859054'),
    { data: listWith({ value: 'Price Too High' }) },
  ],
  fetchEnquiryNextFollowupStageList: [ask => ask()(ONLINE), { data: listWith({ value: 'Test Drive' }) }],
  fetchCompanyTypeList: [ask => ask()(ONLINE), { data: listWith({ value: 'PT' }) }],
  fetchRepresentativeRoleList: [ask => ask()(ONLINE), { data: listWith({ value: 'Director' }) }],
  fetchBuyerTypeList: [ask => ask()(ONLINE), { data: listWith({ value: 'Exchange' }) }],
});

testEvery(content, {
  fetchBrochure: [ask => ask('ELG'), { data: expect.stringContaining('ELG.pdf') }],
  fetchConfigurators: [
    ask => ask('081234567890'),
    { data: { list: listWith({ config_id: 'CFG1001' }), totalCount: 12 } },
  ],
});

testEvery(dealerManagement, {
  getDashboardData: [
    ask => ask(`${wholeQuery}&startDate=${day(-7)}&endDate=${day()}`),
    { data: { netBooking: 12, totalAccessoriesValue: 22_000_000 } },
  ],
});

testEvery(website, {
  fetchModelFeatureList: [ask => ask('BYU'), { data: listWith({ feature: 'Quiet cabin' }) }],
});

testEvery(fileContent, {
  convertFileToBase64: [
    async ask => ({ error: false, data: await ask('http://dealership.example/cms/brochures/ELG.pdf') }),
    { data: expect.stringMatching(/^data:application\/pdf;base64,JVBERi/) },
  ],
});

// The submission date of a configured vehicle is kept as received, whatever its type, because it is sent back
// unchanged.
testKeptTypes('master data', ['submission_date']);

// If a row lacks one of these members, the app leaves out the whole row, because the row contains nothing else.
testOtherForms('master data', ['feature', ...[1, 2, 3].map(level => `addressLevel${level}`)]);
