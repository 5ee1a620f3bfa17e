import { day } from '@/backend/records/days';
import { statuses } from '@/backend/records/leadStatuses';
import { signInApp } from '@/backend/signedInApp';
import { listWith, testEvery, testKeptTypes, testOtherForms } from '@/services/testing/everyOperation';
import * as documents from './documents';
import * as drafts from './drafts';
import * as duplicates from './duplicates';
import * as enquiryCreation from './enquiryCreation';
import * as filters from './filters';
import * as followups from './followups';
import * as histories from './histories';
import * as leads from './leads';
import * as oneTimePasswords from './oneTimePasswords';
import * as potentialLeads from './potentialLeads';
import * as prebookings from './prebookings';
import * as summaryFile from './summaryFile';
import * as testDrives from './testDrives';
import * as uploads from './uploads';

// Calls the operations for leads and pre-bookings on the local back end. Their order matters, because later operations
// read what earlier ones have written.

const outlet = '7001001';
const customer = { Phone: '081298765432', Email: 'bunga@mail.example' };
const pdf = expect.stringMatching(/^JVBERi/);
const executive = { owner_id: `${outlet}-1003`, owner_name: 'Rangga Aditama' };
const saved = { message: expect.any(String) };

beforeAll(() => signInApp('manager'));

testEvery(enquiryCreation, {
  postCreateEnquiry: [
    ask => ask({ ...customer, outletId: outlet, first_name: 'Bunga', status: statuses.hot.id }),
    { data: { webform_data_id: { $oid: expect.any(String) } } },
  ],
});

testEvery(duplicates, {
  postCheckIfEnquiryIsDuplicate: [
    ask => ask('', customer.Phone),
    { data: { status: 'Open', enquiryDetails: { first_name: 'Bunga' } } },
  ],
  checkIfLeadIsDuplicate: [
    ask => ask({ phone: customer.Phone, email: '' }),
    { data: { status: 'Open With Enquiry' } },
  ],
  fetchDuplicateLeadDetails: [
    ask => ask({ id: 'lead1', phone: customer.Phone, outlet_id: outlet }),
    { data: { data: [{ outlet_id: outlet }] } },
  ],
  fetchDuplicateLeadsAcrossOutlets: [
    ask => ask({ page: 1, limit: 1 }),
    { data: { data: { results: [{ duplicates: expect.any(Array) }], totalCount: expect.any(Number) } } },
  ],
});

testEvery(leads, {
  postEditEnquiry: [ask => ask({ id: 'lead1', first_name: 'Ayu', config_id: 'CFG1' }), saved],
  removeEnquiryConfigurator: [
    ask => ask({ lead_id: 'lead1', config_id: 'CFG1' }),
    { data: { message: ['Configuration removed'] } },
  ],
  fetchEnquiryDetails: [
    ask => ask('lead1', 'dealora'),
    { data: { data: { first_name: 'Ayu', config_id: '' } } },
  ],
  getLeadList: [
    ask => ask({ page: 1, qualified: [1], search: customer.Phone }),
    { data: { data: [{ first_name: 'Bunga' }], count: 1, totalLeadCount: 1 } },
  ],
  getLeadStatusCounts: [
    ask => ask({ fromDate: day(), toDate: day() }),
    { data: listWith({ _id: { status: statuses.hot.id } }) },
  ],
});

testEvery(filters, {
  fetchFilterList: [
    ask => ask({ key: ['status'] }),
    { data: { filterData: [{ key: 'status', data: { [statuses.hot.id]: 'Hot' } }], teamLeaderMembers: [] } },
  ],
});

testEvery(potentialLeads, {
  getPotentialLeads: [ask => ask({ total_count_only: 1 }), { data: { count: expect.any(Number) } }],
  postCreatePotentialLead: [
    ask =>
      ask({
        outletId: outlet,
        lead_mode_id: '1666858544194',
        first_name: 'Bunga',
        middle_name: '',
        last_name: '',
        Email: '',
        Phone: '081298765432',
        remark: '',
      }),
    {},
  ],
  postPotentialLeadStatusChange: [ask => ask({ id: 'potential1', status: statuses.lost.id }), saved],
  postPotentialLeadOwnerChange: [ask => ask({ id: 'potential1', ...executive }), saved],
});

testEvery(prebookings, {
  postCreatePrebooking: [
    ask => ask({ lead_id: 'lead1', outlet_id: outlet }),
    { data: { data: { id: expect.any(String) } } },
  ],
  postEditPrebooking: [ask => ask({ id: 'prebooking1', base_price: '300' }), {}],
  postChangePrebookingStatus: [
    ask => ask({ id: 'prebooking1', prebooking_status: statuses.confirmed.id }),
    { message: `Status changed to ${statuses.confirmed.name}` },
  ],
  getPrebookingList: [
    ask => ask({ page: 1, status: [statuses.confirmed.id] }),
    { data: { data: listWith({ _id: 'prebooking1' }), count: expect.any(Number) } },
  ],
  fetchPrebookingDetails: [ask => ask('prebooking1'), { data: { base_price: '300' } }],
  getPendingPrebookingCount: [ask => ask({}), { data: { count: expect.any(Number) } }],
});

testEvery(uploads, {
  fetchPresignedUrl: [
    ask => ask({ bucketName: 'signatures', fileName: 'a.png' }),
    { data: { preSignedURL: expect.stringContaining('a.png') } },
  ],
});

test('a file can be uploaded to a presigned URL', async () => {
  const result = await uploads.fetchPresignedUrl({ bucketName: 'signatures', fileName: 'b.png' });
  const url = result.error ? undefined : result.data?.preSignedURL;
  expect(await fetch(String(url), { method: 'PUT', body: 'picture' })).toMatchObject({ ok: true });
});

testEvery(followups, {
  postAddNewFollowup: [
    ask => ask({ id: 'lead2', status: statuses.warm.id, comments: 'Wants a quote', idempotency_key: 'a' }),
    saved,
  ],
  postAddNewPrebookingFollowup: [
    ask =>
      ask({
        id: 'prebooking1',
        status: statuses.confirmed.id,
        current_followup_mode: 'Phone Call',
        current_followup_mode_id: '1668406378088',
      }),
    saved,
  ],
  postBulkRequestToLost: [ask => ask({ ids: ['lead3', 'lead4'], status: statuses.lossRequested.id }), saved],
  postCallLog: [
    ask =>
      ask({ lead_id: 'lead2', call_date_time: '2026-01-05T10:00:00.000Z', userTimezone: 'Asia/Jakarta' }),
    {},
  ],
  fetchCallLog: [ask => ask('lead2'), { data: { call_logs_arr: ['2026-01-05T10:00:00.000Z'] } }],
  fetchFollowupDueCount: [ask => ask(), { data: { followup_due_count: expect.any(Number) } }],
  fetchFollowupDoneCount: [ask => ask(), { data: { followup_done_count: expect.any(Number) } }],
  fetchPrebookingFollowupDoneCount: [ask => ask(), { data: { followup_done_count: 1 } }],
});

testEvery(oneTimePasswords, {
  sendRestfulUserOtp: [
    ask => ask({ country: 'IDN', template: 'dlra_lead_preview', Phone: customer.Phone }),
    {},
  ],
  verifyRestfulCmpUserOtp: [ask => ask({ country: 'IDN', Phone: customer.Phone, otp: 123456 }), {}],
  sendUserOtp: [ask => ask({ lead_id: 'lead1', phone: customer.Phone }), {}],
  verifyUserOtp: [ask => ask({ lead_id: 'lead1', phone: customer.Phone, otp: 123456 }), {}],
});

testEvery(documents, {
  shareEnquirySummary: [ask => ask({ ...customer, download_file: 1 }), { data: pdf }],
  postSendQuoation: [
    ask => ask({ id: 'lead2', total: '250000000', sendThroughEmail: 1, email: customer.Email }),
    saved,
  ],
  postSendBrochure: [
    ask => ask({ model: ['BYU'], download_file: 1 }),
    { data: { data: [expect.stringContaining('BYU.pdf')] } },
  ],
  sendProformaInvoice: [ask => ask({ id: 'lead2', download_file: 1 }), { data: pdf }],
  downloadInvoiceAndContract: [ask => ask({ id: 'prebooking1', type: 'contract' }), { data: pdf }],
});

testEvery(summaryFile, {
  previewAndDownloadEnquiry: [
    ask => ask({ ...customer, download_file: 1 }, 'summary.pdf', false),
    { data: pdf },
  ],
});

testEvery(testDrives, {
  testDriveAvailability: [
    ask =>
      ask({
        outlet_id: outlet,
        test_drive_model_id: 'TD-1',
        preferred_date_time: '2026-01-05T12:00:00.000Z',
        userTimezone: 'Asia/Jakarta',
      }),
    { data: { slotAvailable: 0, AvailableTimeSlot: '2026-01-05 13:00' }, ...saved },
  ],
  postTestDriveDeclaration: [ask => ask({ id: 'lead1', download_file: 1 }), { data: pdf }],
  fetchRouteMap: [
    ask => ask({ encodedValue: '_p~iF~ps|U', size: '600x300' }),
    { data: expect.stringMatching(/^data:image\/png;base64,./) },
  ],
});

testEvery(histories, {
  fetchEnquiryFollowupHistory: [ask => ask('lead2'), { data: listWith({ comments: 'Wants a quote' }) }],
  fetchPrebookingFollowupHistory: [
    ask => ask('prebooking1'),
    { data: [{ current_followup_mode: 'Phone Call' }] },
  ],
  fetchCommentsHistory: [
    ask => ask({ id: 'lead2', auto: 0 }),
    { data: listWith({ comments: 'Wants a quote' }) },
  ],
  fetchRemarkHistory: [ask => ask('lead1'), { data: [{ remark: expect.any(String) }] }],
  fetchQuotationHistoryList: [ask => ask('lead2'), { data: [{ file_path: expect.any(String) }] }],
  fetchLeadHistoryList: [
    ask => ask({ id: 'lead1', phone: customer.Phone }),
    { data: [{ enquiry_id: expect.any(String) }] },
  ],
});

testEvery(drafts, {
  saveEnquiryDraft: [ask => ask({ first_name: 'Bunga' }), { data: { data: { _id: 'draft1' } } }],
  updateEnquiryDraft: [ask => ask({ draft_id: 'draft1', first_name: 'Citra' }), {}],
  fetchEnquiryDraftList: [
    ask => ask(),
    { data: expect.arrayContaining([expect.objectContaining({ _id: 'draft1', first_name: 'Citra' })]) },
  ],
  getDraftEnquiryDetails: [ask => ask('draft1'), { data: { first_name: 'Citra' } }],
  deleteEnquiryDraft: [ask => ask({ draft_id: 'draft1' }), {}],

  savePrebookingDraft: [ask => ask({ lead_id: 'lead2' }), { data: { data: { _id: 'draft2' } } }],
  updatePrebookingDraft: [ask => ask({ draft_id: 'draft2', lead_id: 'lead2', model: 'Bayu' }), {}],
  fetchPrebookingDraftList: [
    ask => ask(),
    {
      data: expect.arrayContaining([
        expect.objectContaining({ _id: 'draft2', lead_id: 'lead2', model: 'Bayu' }),
      ]),
    },
  ],
  getDraftPrebookingDetails: [ask => ask('draft2'), { data: { lead_id: 'lead2' } }],
  deletePrebookingDraft: [ask => ask({ draft_id: 'draft2' }), {}],

  saveQuotationDraft: [ask => ask({ id: 'lead2' }), { data: { data: { _id: 'draft3' } } }],
  updateQuotationDraft: [ask => ask({ draft_id: 'draft3', id: 'lead2', model: 'Bayu' }), {}],
  fetchQuotationDraftList: [
    ask => ask(),
    {
      data: expect.arrayContaining([
        expect.objectContaining({ _id: 'draft3', lead_id: 'lead2', model: 'Bayu' }),
      ]),
    },
  ],
  fetchQuotationDraftDetails: [ask => ask('draft3'), { data: { lead_id: 'lead2' } }],
  deleteQuotationDraft: [ask => ask({ draft_id: 'draft3' }), {}],
});

testKeptTypes('leads', [
  // The amounts of a price are kept as received, as texts or as numbers, because they are sent back unchanged.
  ...['actual_value', 'taxes_value', 'taxes_percentage', 'charges_value', 'discount_value'],
  // The app only passes these members on, or checks whether they exist.
  ...['lead_list', 'role_id', 'first_contact_done', 'is_in_progress_of_bank_application_done'],
]);

testOtherForms('leads', [
  // In these two members, only the number 1 means yes, so other formats can't be read.
  ...['phone_consent', 'is_appointment'],
  'the row without: status',
]);
