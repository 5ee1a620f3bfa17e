import { isOpen, statuses } from '@/backend/records/leadStatuses';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { setReplicatedLeadDetails } from '@/core/store/app';
import { store } from '@/core/store/store';
import { createReplicatedLeads } from './replicatedLeads';

test('a request to mark duplicate leads as lost contains only leads that are still listed', async () => {
  const { faults, records } = await signInApp('general');
  const statusOf = (id: string) => records.leads.find(lead => lead._id === id)?.lead_status;
  const untouched = statusOf('lead1');
  store.dispatch(setReplicatedLeadDetails([{ _id: 'lead1' }]));
  const onRequested = jest.fn();
  const replicated = createReplicatedLeads(onRequested);
  faults.add({ path: '/records/status-reason', status: 500 });
  await replicated.lists.load();
  expect(replicated.data.read().reasonForRequestToLostList).toEqual([]);

  replicated.onChange('TICK', 'lead1');
  store.dispatch(setReplicatedLeadDetails([{ _id: 'lead2' }, { _id: 'lead3' }]));
  replicated.onRequestToLostClick();
  expect(replicated.data.read().isDialogVisible).toBe(false);
  replicated.onChange('TICK', 'lead2');
  replicated.onRequestToLostClick();
  await until(() => !!replicated.data.read().selectedReason);
  await Promise.all([replicated.handleSubmit(), replicated.handleSubmit()]);
  expect([statusOf('lead1'), statusOf('lead2')]).toEqual([untouched, 'Request To Lost']);
  expect(onRequested).toHaveBeenCalledTimes(1);
});

test('a duplicate lead that is already sold can’t be marked as lost', async () => {
  const { faults, records } = await signInApp('general');
  const [lead, other] = records.leads.filter(({ status }) => isOpen(status));
  const sold = records.leads.find(({ status }) => status === statuses.delivered.id);
  if (!lead || !other || !sold) throw new Error('The sample has changed');
  const count = records.followups.length;
  const onRequested = jest.fn();
  const request = async (...leads: { _id: string }[]) => {
    store.dispatch(setReplicatedLeadDetails(leads));
    const replicated = createReplicatedLeads(onRequested);
    await replicated.lists.load();
    for (const { _id } of leads) replicated.onChange('TICK', _id);
    await replicated.handleSubmit();
    return replicated;
  };

  // The page gets only the ids of the leads. It has to load them to find out that one is already sold.
  await request({ _id: lead._id }, { _id: sold._id });
  expect(toasts).toEqual([expect.stringMatching(`^error: ${sold.enquiry_id}.*: Delivered$`)]);
  expect([sold.status, records.followups.length]).toEqual([statuses.delivered.id, count]);

  faults.add({ path: '/zep-followup/v1/followup/bulk-request-to-lost', status: 500, after: true });
  const { handleSubmit } = await request(lead, other);
  expect(onRequested).not.toHaveBeenCalled();
  await handleSubmit();
  expect([onRequested.mock.calls.length, records.followups.length]).toEqual([1, count + 2]);
});
