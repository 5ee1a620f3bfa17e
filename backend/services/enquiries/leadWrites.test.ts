import { day, moment } from '@/backend/records/days';
import { statuses } from '@/backend/records/leadStatuses';
import { startBackend } from '@/backend/testClient';

const jakarta = '7001001';

const newLead = {
  outletId: jakarta,
  first_name: 'Bunga',
  last_name: 'Citra',
  Phone: '081298765432',
  Email: '',
  status: statuses.hot.id,
  model_code: 'ARN',
  model: 'Aruna',
  email_reminder_date: moment(0, '15:00'),
  next_followup_mode: 'Phone Call',
  next_followup_mode_id: '1668406378088',
};

async function start() {
  const { signIn } = startBackend();
  const [sales, colleague] = [await signIn('sales'), await signIn('rangga.aditama')];
  const create = async (more = {}): Promise<string> =>
    (await sales.ask('/v1/leads/create-lead', { ...newLead, ...more })).webform_data_id.$oid;
  const count = async ({ ask } = sales): Promise<number> =>
    (await ask('/v1/leads/leads-count', { toDate: day() })).data.followup_due_count;
  const read = async (id: string) => (await sales.ask('/v1/leads/get-lead-detail', { id })).data;
  return { sales, colleague, create, count, read };
}

test('a new enquiry comes first in the enquiry list', async () => {
  const { sales, create, count } = await start();
  const before = await count();
  const id = await create();

  const { data } = await sales.ask('/v1/leads', { page: 1, sorting_by_created_date: 1 });
  expect(data[0]).toMatchObject({ _id: id, first_name: 'Bunga', lead_status: 'Hot', duplicate: 0 });
  expect(await count()).toBe(before + 1);
  const check = await sales.ask('/v1/leads/get-duplicate-enquiries', { phone: newLead.Phone });
  expect(check).toMatchObject({ status: 'Open', results: { _id: id } });
});

test("an enquiry created offline gets its status from the customer's likely purchase date", async () => {
  const { create, read } = await start();
  const id = await create({
    status: undefined,
    likely_purchase_date: day(45),
    enquiryFromLocalStorage: true,
  });
  expect(await read(id)).toMatchObject({ lead_status: 'Warm' });
});

test('if the app sends the same follow-up twice, it is counted only once', async () => {
  const { sales, create, count, read } = await start();
  const id = await create();
  const done = async () =>
    (await sales.ask('/v1/followup/followup-done-count', { toDate: day() })).data.followup_done_count;
  const [dueBefore, doneBefore] = [await count(), await done()];

  const followup = {
    idempotency_key: 'one',
    id,
    status: statuses.warm.id,
    comments: 'Wants a test drive',
    current_followup_mode: 'Phone Call',
    current_followup_mode_id: '1668406378088',
    current_followup_stage: 'Test Drive',
    current_followup_stage_id: '16637385418314',
    email_reminder: 1,
    email_reminder_date: moment(3, '10:00'),
  };
  await sales.ask('/v1/followup/post-followup', followup);
  await sales.ask('/v1/followup/post-followup', followup);

  expect(await read(id)).toMatchObject({
    status: statuses.warm.id,
    email_reminder_date: [moment(3, '10:00')],
    followup_count: 1,
    is_testdrive_done: 1,
  });
  expect([await count(), await done()]).toEqual([dueBefore - 1, doneBefore + 1]);
  expect((await sales.ask('/v1/followup/get-comments', { id, auto: 0 })).data).toHaveLength(1);
});

test("a reassigned enquiry moves to the new owner's list", async () => {
  const { sales, colleague, create, count } = await start();
  const id = await create();
  const [own, others] = [await count(), await count(colleague)];
  const unread = async () =>
    (await colleague.ask('/v1/notification/get-notification', { show_count: 1 })).count;
  const unreadBefore = await unread();

  await sales.ask('/v1/leads/owner-assignment', {
    id,
    owner_id: `${jakarta}-1003`,
    owner_name: 'Rangga Aditama',
  });
  expect([await count(), await count(colleague)]).toEqual([own - 1, others + 1]);
  const { data } = await colleague.ask('/v1/leads', { Opened: ['0'], search: newLead.Phone });
  expect(data).toMatchObject([{ _id: id, owner_name: 'Rangga Aditama' }]);
  expect(await unread()).toBe(unreadBefore + 1);
});

test('a new pre-booking doesn’t take over data from its enquiry that the user has removed', async () => {
  const { sales, create } = await start();
  const lead_id = await create();
  const { data } = await sales.ask('/v1/leads/create-pre-booking', { lead_id, email: 'ayu@example.com' });
  const stored = await sales.ask('/v1/leads/get-Pre-Booking-By-Id', { id: data.id });
  expect(stored.data).toMatchObject({ email: 'ayu@example.com' });
  expect(stored.data).not.toHaveProperty('phone');
});

test('an enquiry has the same status as its pre-booking until the pre-booking is cancelled', async () => {
  const { sales, create, read } = await start();
  const leadId = await create();
  const { data } = await sales.ask('/v1/leads/create-pre-booking', { lead_id: leadId, outlet_id: jakarta });
  const steps: [path: string, body: object, leadStatus: string][] = [
    ['get-Pre-Booking-By-Id', {}, statuses.prebooked.id],
    ['pre-booking-status-change', { prebooking_status: statuses.confirmed.id }, statuses.confirmed.id],
    ['update-pre-booking', { prebooking_status_id: statuses.booked.id }, statuses.booked.id],
    ['update-pre-booking', { base_price: '1', status: 'x' }, statuses.booked.id],
    [
      'pre-booking-status-change',
      { is_cancelled: 'Y', prebooking_status: statuses.prebookingCancelled.id },
      statuses.hot.id,
    ],
  ];
  for (const [path, body, leadStatus] of steps) {
    await sales.ask(`/v1/leads/${path}`, { id: data.id, ...body });
    expect({ path, status: (await read(leadId)).status }).toEqual({ path, status: leadStatus });
  }
});
