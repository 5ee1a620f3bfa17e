import { calculateTimeTakenForFirstFollowup } from './firstContact';

const assigned = '2026-05-02T10:00:00.000Z';
const after = (seconds: number) => new Date(Date.parse(assigned) + seconds * 1000).toISOString();

test.each([
  [10, undefined, 1],
  [61, undefined, 1],
  [90, undefined, 1],
  [91, undefined, 2],
  [150, undefined, 2],
  [151, undefined, 3],
  [600, 120, 2],
  [-60, 300, 5],
  [0, undefined, undefined],
  [undefined, undefined, undefined],
])(
  'if the first follow-up is after %s s and the first call after %s s, the customer has waited %s min',
  (followup, call, minutes) => {
    const record = {
      _id: '1',
      previous_lead_assigned_date: assigned,
      first_followup_date_time: followup === undefined ? undefined : after(followup),
      first_call_log: call === undefined ? undefined : after(call),
    };
    expect(calculateTimeTakenForFirstFollowup(record)?.diff).toBe(minutes);
  },
);

test('if the first follow-up and the first call are at the same time, the follow-up counts as the first contact', () => {
  const followup = '2026-05-02T12:00:00+02:00';
  const record = { _id: '1', first_followup_date_time: followup, first_call_log: assigned };
  const from = (date?: string) =>
    calculateTimeTakenForFirstFollowup({ ...record, previous_lead_assigned_date: date });
  expect(from('2026-05-02T09:00:00.000Z')).toEqual({ diff: 60, date: followup });
  expect(from()).toBeUndefined();
});
