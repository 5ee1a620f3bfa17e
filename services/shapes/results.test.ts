import { toasts } from '@/backend/toasts';
import { leadChanges } from '@/core/screen/leadChanges';
import { t } from '@/i18n/i18n';
import { fetchBrochure } from '@/services/content';
import { fetchBankList } from '@/services/masters/financiers';
import { fetchTenureList } from '@/services/recordStore';
import { type ServiceResult } from '@/services/serviceResult';
import { answer, cancelled, configure, sent } from '@/services/testing/cannedAnswers';
import {
  fetchLeadAllocationList,
  fetchLeadAllocationReassignTimer,
  postReassignEnquiry,
} from '@/services/zep/allocation';
import { downloadInvoiceAndContract } from '@/services/zep/documents';
import { fetchEnquiryDraftList, getDraftEnquiryDetails, saveEnquiryDraft } from '@/services/zep/drafts';
import { fetchFilterList } from '@/services/zep/filters';
import { postAddNewFollowup, postAddNewPrebookingFollowup, postCallLog } from '@/services/zep/followups';
import { fetchLeadHistoryList, fetchRemarkHistory } from '@/services/zep/histories';
import {
  fetchEnquiryDetails,
  getLeadList,
  postEditEnquiry,
  removeEnquiryConfigurator,
} from '@/services/zep/leads';
import { fetchLeadModeList } from '@/services/zep/masterLists';
import {
  fetchPrebookingDetails,
  postChangePrebookingStatus,
  postCreatePrebooking,
  postEditPrebooking,
} from '@/services/zep/prebookings';
import { fetchLeadScore } from '@/services/zep/scoring';
import { fetchSmartLeadAllocationConfig } from '@/services/zep/smartAllocation';
import { fetchUnavailableSalesExecutives } from '@/services/zep/team';

jest.mock('@/platform/reachability', () => ({ isNetworkAvailable: async () => true }));

beforeEach(() => configure());

const WRONG = t('common.errors.somethingWrong');
const notFound = t('enquiryDetails.error.notFound');
const owner = { id: '1', owner_id: 'A-1', owner_name: 'Ayu' };

type Case = [
  string,
  () => Promise<ServiceResult<unknown, unknown>>,
  { refused: unknown; cancelled?: unknown },
];

// `refused` is the error message if the service refuses the request, `cancelled` the one if the request is cancelled.
// Without `cancelled`, a cancelled request is no error.
const operations: Case[] = [
  ['toasting read', () => getLeadList({ page: 1 }), { refused: 'No' }],
  [
    'toasting write',
    () => removeEnquiryConfigurator({ lead_id: '1', config_id: '2' }),
    { refused: 'No', cancelled: WRONG },
  ],
  [
    'quiet write',
    () => postCallLog({ lead_id: '1', call_date_time: '', userTimezone: '' }),
    { refused: 'No', cancelled: WRONG },
  ],
  ['quiet default-text read', fetchLeadAllocationReassignTimer, { refused: 'No' }],
  [
    'confirmed write',
    () => postReassignEnquiry(owner),
    { refused: 'Error in OWNER_ASSIGNMENT API', cancelled: 'Error in OWNER_ASSIGNMENT API' },
  ],
  [
    'fixed-text write',
    () => postCreatePrebooking({ lead_id: '1', outlet_id: 'A' }),
    { refused: 'Error While create prebooking', cancelled: 'Error While create prebooking' },
  ],
  [
    'required-record read',
    () => fetchRemarkHistory('1'),
    {
      refused: 'Error Fetching Data from ENQUIRY_REMARK_HISTORY_LIST',
      cancelled: 'Error Fetching Data from ENQUIRY_REMARK_HISTORY_LIST',
    },
  ],
  ['all-messages read', fetchEnquiryDraftList, { refused: ['No', 'Never'] }],
  ['all-messages write', () => saveEnquiryDraft({}), { refused: ['No', 'Never'], cancelled: WRONG }],
  ['plain read', () => fetchLeadScore('1'), { refused: 'No' }],
  [
    'lead mode list',
    () => fetchLeadModeList()(),
    { refused: 'No', cancelled: 'Error Fetching Data from LEAD_MODE_LIST' },
  ],
  [
    'bank list',
    () => fetchBankList(),
    {
      refused: 'Error in Fetching /masters/parties?category=1&dealerCode=&status=true&lob=',
      cancelled: 'Error in Fetching /masters/parties?category=1&dealerCode=&status=true&lob=',
    },
  ],
  [
    'loan tenure list',
    fetchTenureList,
    {
      refused: 'Error Fetching Data from TENURE_LIST',
      cancelled: 'Error Fetching Data from TENURE_LIST',
    },
  ],
  ['brochure', () => fetchBrochure('X1'), { refused: 'No', cancelled: 'Error in GET_BROCHURE_PDF API' }],
];

test.each(operations)('a failed %s request returns an error message', async (kind, call, expected) => {
  answer(() => ({ body: { error: true, message: ['No', 'Never'] } }));
  expect(await call()).toMatchObject({ error: true, message: expected.refused });
  expect(toasts).toEqual(kind.startsWith('toasting') ? ['error: No'] : []);

  answer(() => ({ status: 400, body: { message: ['Bad date'] } }));
  expect(await call()).toMatchObject({ error: true, message: 'Bad date' });
  expect(toasts).toEqual([]);

  answer(() => cancelled);
  const result = await call();
  expect(result).toMatchObject(
    expected.cancelled ? { error: true, message: expected.cancelled } : { error: false },
  );
  expect(result.data).toBeUndefined();
  expect(toasts).toEqual([]);
});

test('a successful operation returns the data from the response', async () => {
  answer(() => ({ body: { message: ['Done', 'Well'], data: [{ _id: '1' }], count: 1 } }));
  expect(await getLeadList({ page: 1 })).toMatchObject({
    error: false,
    data: { data: [{ _id: '1' }], count: 1 },
  });
  expect(await fetchEnquiryDraftList()).toMatchObject({ error: false, data: [{ _id: '1' }] });
  expect(await postReassignEnquiry(owner)).toMatchObject({ error: false, message: 'Done' });
  expect(sent[2]).toMatchObject({
    method: 'post',
    path: '/enquiries/v1/leads/owner-assignment',
    body: owner,
  });

  answer(() => ({ body: 'JVBERi0=' }));
  const contract = await downloadInvoiceAndContract({ id: '1', type: 'contract' });
  expect(contract).toMatchObject({ error: false, data: 'JVBERi0=', message: 'Success' });
});

const followup = { id: '1', status: '2' };

test.each<[string, () => Promise<unknown>]>([
  ['an enquiry is edited', () => postEditEnquiry({ id: '1' })],
  ['an enquiry is reassigned', () => postReassignEnquiry(owner)],
  ['a follow-up is saved', () => postAddNewFollowup({ ...followup, idempotency_key: '3' })],
  ['a pre-booking is created', () => postCreatePrebooking({ lead_id: '1', outlet_id: 'A' })],
  ['a sale is edited', () => postEditPrebooking({ id: '1' })],
  ['a sale gets another status', () => postChangePrebookingStatus({ id: '1', prebooking_status: '2' })],
  ['a follow-up of a pre-booking is saved', () => postAddNewPrebookingFollowup(followup)],
])('other screens reload their data when %s, even if the response is lost', async (_, save) => {
  const before = leadChanges.read();
  answer(() => ({ body: {} }));
  await save();
  expect(leadChanges.read()).toBe(before + 1);
  answer(() => Promise.reject(new Error('Network Error')));
  await save();
  expect(leadChanges.read()).toBe(before + 2);
});

test('if a service refuses a request, its reason becomes the error message', async () => {
  answer(() => ({ body: { error: true, message: 'Closed' } }));
  expect(await fetchLeadScore('1')).toEqual({ error: true, message: 'Closed' });
  answer(() => ({ body: { error: true } }));
  expect(await getLeadList({ page: 1 })).toMatchObject({ error: true, message: WRONG });
  expect(await fetchLeadScore('1')).toEqual({ error: true, message: undefined });
  expect(await fetchLeadAllocationReassignTimer()).toMatchObject({
    error: true,
    message: 'Error in Get Lead Allocation Reassign Timer API',
  });
});

test.each(['<html>Guest network</html>', ' {"data":[{"_id":', '[{"_id":'])(
  "a response that isn't valid JSON counts as a failure: %s",
  async body => {
    answer(() => ({ body }));
    expect(await getLeadList({ page: 1 })).toMatchObject({ error: true, message: WRONG });
    const contract = await downloadInvoiceAndContract({ id: '1', type: 'contract' });
    expect(contract).toMatchObject({ error: true, message: WRONG });
  },
);

test('null in a response counts as a missing value', async () => {
  const lead = { _id: 1, model: null, email_reminder_date: [null, '2026-05-02T10:00:00.000Z', ''] };
  answer(() => ({ body: { data: [lead, null, { model: 'Elang' }], count: '3' } }));
  expect((await getLeadList({ page: 1 })).data).toEqual({
    data: [{ _id: '1', email_reminder_date: ['2026-05-02T10:00:00.000Z'] }],
    count: 3,
  });
  const rule = { ruleId: '1', allocationPercentages: null };
  answer(() => ({ body: { data: { distributionRules: [rule] } } }));
  expect((await fetchSmartLeadAllocationConfig('A')).data).toMatchObject({ distributionRules: [rule] });
});

test('if the response to a request for a list is empty, the result is an empty list', async () => {
  for (const body of [null, '', {}, { data: null }, { data: {} }]) {
    answer(() => ({ body }));
    expect(await getLeadList({ page: 1 })).toMatchObject({ error: false, data: { data: [] } });
    expect(await fetchLeadAllocationList()).toMatchObject({ error: false, data: { owners: [] } });
    expect(await fetchUnavailableSalesExecutives()).toMatchObject({ error: false, data: [] });
    expect(await fetchRemarkHistory('1')).toMatchObject({ error: false, data: [] });
  }
});

test("fields of a pre-booking that the app doesn't know are kept", async () => {
  const record = {
    _id: '1',
    quantity: '2',
    agreement_document: 'a.pdf',
    charges: [{ id: 5, ledger: null }],
    ledger: { year: null },
  };
  answer(() => ({ body: { data: { ...record, vin: {}, taxes: null } } }));
  expect((await fetchPrebookingDetails('1')).data).toEqual({
    ...record,
    quantity: 2,
    agreement_document: ['a.pdf'],
    charges: [{ id: '5', ledger: null, charges_name: '' }],
    vin: [],
  });
});

test("a customer's lead history keeps rows without an id", async () => {
  answer(() => ({ body: { data: [{ comments: 'Too dear' }] } }));
  expect((await fetchLeadHistoryList({ id: '1' })).data).toEqual([{ comments: 'Too dear' }]);
  answer(() => ({ body: { data: [{ data: { unread: 'Unread' } }] } }));
  expect((await fetchFilterList({ key: ['notification_filters'] })).data).toMatchObject({
    filterData: [{ data: { unread: 'Unread' } }],
  });
});

test('a response whose "error" is the text "false" counts as a success', async () => {
  answer(() => ({ body: { error: 'false', data: { lead_score: 7 } } }));
  expect(await fetchLeadScore('1')).toMatchObject({ error: false, data: { lead_score: 7 } });
});

test('an operation fails when the response lacks the requested record', async () => {
  const asks = [
    () => fetchEnquiryDetails('1'),
    () => fetchPrebookingDetails('1'),
    () => getDraftEnquiryDetails('1'),
  ];
  for (const body of [null, { data: [] }, { data: null }, { data: {} }]) {
    answer(() => ({ body }));
    for (const ask of asks) expect(await ask()).toMatchObject({ error: true, message: notFound });
  }
});

test('slashes and question marks in an id are escaped in the URL', async () => {
  answer(() => ({ body: { data: {} } }));
  await fetchLeadScore('a/b?c');
  expect(sent[0]?.path).toBe('/enquiries/v1/lead-scoring/score/a%2Fb%3Fc');
});
