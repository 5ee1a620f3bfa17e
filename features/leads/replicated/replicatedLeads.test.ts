import { signInApp } from '@/backend/signedInApp';
import { until } from '@/backend/until';
import { setReplicatedLeadDetails } from '@/core/store/app';
import { store } from '@/core/store/store';
import { createReplicatedLeads } from './replicatedLeads';

test('reasons are asked for again with the dialog, and only leads that are listed are given up', async () => {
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
