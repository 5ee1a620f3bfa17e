import { statuses } from '@/backend/records/leadStatuses';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { setEnquiryFilter } from '@/core/store/app';
import { store } from '@/core/store/store';
import { generateBulkRequestToLostPayload } from '@/features/leads/requestsToLose/approvePayload';
import { postBulkRequestToLost } from '@/services/zep/followups';
import { createBulkList } from './bulkList';
import { bulkSource } from './bulkSources';

const lastToast = () => toasts.splice(0).at(-1);

const bulkPath = '/zep-followup/v1/followup/bulk-request-to-lost';
const nothingTicked = 'requestToLostLeads.errors.selectEnquiry';

beforeEach(() => void store.dispatch(setEnquiryFilter({})));

async function openLosses() {
  const backend = await signInApp('manager');
  const bulk = createBulkList(bulkSource('LOSSES_V2'));
  bulk.tellOfLostTicks();
  await bulk.show();
  const sent: string[][] = [];
  const grant = () =>
    bulk.attempt(async () => {
      const ids = (await bulk.readyLeads(nothingTicked)).map(lead => lead._id);
      if (ids.length === 0) return;
      sent.push(ids);
      if (await bulk.send(() => postBulkRequestToLost(generateBulkRequestToLostPayload(ids)))) {
        await bulk.startAfresh();
      }
    });
  const rows = () => bulk.list.read().rows.map(lead => lead._id);
  const ticked = () => bulk.list.read().ticks.ids;
  return { backend, bulk, sent, grant, rows, ticked };
}

test('repeating a bulk request to mark leads as lost leaves out leads that are already lost', async () => {
  const { backend, bulk, sent, grant, rows, ticked } = await openLosses();
  const [first, second, third] = rows();
  if (!first || !second || !third) throw new Error('Too few requests');
  for (const id of [third, first, second]) bulk.list.tick(id);

  backend.faults.add({ path: bulkPath, status: 500 });
  await Promise.all([grant(), grant()]);
  expect([sent, ticked()]).toEqual([[[third, first, second]], [third, first, second]]);

  // A colleague approves the loss of the first lead before the request is repeated.
  await postBulkRequestToLost(generateBulkRequestToLostPayload([first]));
  lastToast();
  await grant();
  expect([sent.length, ticked()]).toEqual([1, [third, second]]);
  expect(lastToast()).toMatch(/^warning: .* 2 /);

  backend.faults.add({ path: bulkPath, status: 503, after: true });
  await grant();
  expect(sent.at(-1)).toEqual([third, second]);
  // The next tap reloads the list first. That fails here, so nothing is sent.
  backend.faults.add({ path: '/zep-enquiry/v1/leads', status: 500 });
  await grant();
  expect(ticked()).toEqual([third, second]);
  await grant();
  expect([sent.length, ticked()]).toEqual([2, []]);
  lastToast();
  await grant();
  expect(lastToast()).toBe(`error: ${nothingTicked}`);
});

test("a bulk decision isn't sent if a colleague has already decided on one of the selected leads", async () => {
  const { backend, bulk, rows } = await openLosses();
  const [first, second] = rows();
  if (!first || !second) throw new Error('Too few requests');
  for (const id of [first, second]) bulk.list.tick(id);
  Object.assign(backend.records.leads.find(({ _id }) => _id === first) ?? {}, { status: statuses.warm.id });
  const ready = async () => (await bulk.readyLeads(nothingTicked)).map(({ _id }) => _id);
  expect([await ready(), await ready()]).toEqual([[], [second]]);
});

test.each(['LOSSES_V2', 'ASSIGNMENT_V2'] as const)(
  "the bulk list %s ignores choices of the enquiry tab that its own filter doesn't offer",
  async name => {
    const { records } = await signInApp('manager');
    const owner = records.leads.find(({ status }) => status === statuses.lossRequested.id)?.owner_id ?? '';
    const filter = { followup_due_data: ['1'], model_code: ['unknown'], owner_id: [owner] };
    store.dispatch(setEnquiryFilter(filter));
    const bulk = createBulkList(bulkSource(name));
    await bulk.show();
    expect(bulk.state.read().filter).toEqual({ owner_id: filter.owner_id });
    expect(bulk.list.read().total).toBeGreaterThan(0);
    expect(store.getState().app.enquiryFilter).toBe(filter);
  },
);
