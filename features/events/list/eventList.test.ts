import { signInApp } from '@/backend/signedInApp';
import { createEventList } from './eventList';
import { refuseRange } from './eventSearch';

test('the user can search, filter and cancel events in the event list', async () => {
  const { records } = await signInApp('manager');
  const events = createEventList();
  const { list, search } = events;
  const loaded = () =>
    new Promise<void>(done => {
      const stop = list.subscribe(({ isLoading }) => {
        if (isLoading) return;
        stop();
        done();
      });
    });
  events.show();
  await loaded();
  const active = records.events.filter(({ status }) => status === 1);
  expect(list.read()).toMatchObject({ total: active.length, page: 1 });
  expect(list.read().rows).toHaveLength(10);

  events.onSearchChange('EVENT_CODE_NAME_VALUE', { selectedList: [{ _id: 'EVT2603', value: 'Karvon' }] });
  events.onSearchClick();
  await loaded();
  expect(list.read().rows.map(({ code }) => code)).toEqual(['EVT2603']);

  events.handleFilter('2');
  await loaded();
  expect(list.read().rows.map(({ code }) => code)).toEqual(['EVT2590']);
  events.handleFilter('2');
  await loaded();
  expect(search.read().statusId).toBeUndefined();
  expect(list.read().total).toBe(active.length);

  events.onAllSeclected();
  expect(events.tickedCodes()).not.toContain('EVT2602'); // created by the maker, so it can't be cancelled
  events.onAllSeclected();
  list.tick('EVT2603');
  list.tick('EVT2601');
  expect(events.tickedCodes()).toEqual(['EVT2601', 'EVT2603']);
  expect(await events.cancelApiCall(events.tickedCodes(), '  ')).toBe(false);
  const answer = loaded();
  expect(await events.cancelApiCall(events.tickedCodes(), 'Rain ')).toBe(true);
  await answer;
  expect(list.read()).toMatchObject({ total: active.length - 2, ticks: { ids: [] } });
  expect(records.events.find(({ code }) => code === 'EVT2601')?.cancelRemarks).toBe('Rain ');
});

test('events can be searched for a single day, but not for a range that ends before it starts', () => {
  const [morning, evening] = ['2026-05-02T08:00', '2026-05-02T18:00'].map(moment => new Date(moment));
  const dayBefore = new Date('2026-05-01T23:00');
  expect(refuseRange({ startDate: evening, endDate: morning })).toBeUndefined();
  expect(refuseRange({ startDate: morning, endDate: dayBefore })).toBe(
    'event.errors.startDateLessThanEndDate',
  );
});
