import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { createPagedList } from './pagedList';

type Row = { _id: string };
type Body = { search: string };
type Answer = { data: Row[]; count: number } | 'fault' | 'cancelled';

const rowsOf = (...ids: string[]): Row[] => ids.map(_id => ({ _id }));

/** A list whose service answers when the test says so. */
function slowList() {
  const waiting: { asked: string; answer: (answer: Answer) => void }[] = [];
  const list = createPagedList<Body, Row>(
    ({ search, page }) =>
      new Promise(resolve =>
        waiting.push({
          asked: `${search} ${page}`,
          answer: answer =>
            resolve(
              answer === 'fault'
                ? { error: true, message: 'Out of order' }
                : { error: false, data: answer === 'cancelled' ? undefined : answer },
            ),
        }),
      ),
  );
  const settle = () => new Promise(resolve => setImmediate(resolve));
  return {
    list,
    load: async (search: string) => {
      void list.loadList(() => ({ search }));
      await settle();
    },
    loadNextPage: async () => {
      void list.loadNextPage();
      await settle();
    },
    reload: async (search: string) => {
      void list.reloadList(() => ({ search }));
      await settle();
    },
    asked: () => waiting.map(request => request.asked),
    answer: async (asked: string, answer: Answer) => {
      const at = waiting.findIndex(request => request.asked === asked);
      waiting.splice(at, 1)[0]?.answer(answer);
      await settle();
    },
    ids: () => list.read().rows.map(row => row._id),
  };
}

test('a further page continues the list that is shown, once', async () => {
  const { load, loadNextPage, answer, asked, ids } = slowList();
  await load('dewi');
  await answer('dewi 1', { data: rowsOf('a', 'b'), count: 4 });
  await loadNextPage();
  await loadNextPage();
  expect(asked()).toEqual(['dewi 2']);
  // A lead made meanwhile has moved "b" to the second page.
  await answer('dewi 2', { data: rowsOf('b', 'c'), count: 5 });
  expect(ids()).toEqual(['a', 'b', 'c']);
});

test('what is asked for while a page loads follows it, the latest only', async () => {
  const { load, loadNextPage, answer, asked, ids } = slowList();
  await load('all');
  await answer('all 1', { data: rowsOf('a'), count: 2 });
  await loadNextPage();
  await load('filtered');
  await load('filtered and sorted');
  expect(asked()).toEqual(['all 2']);
  await answer('all 2', 'fault');
  expect(asked()).toEqual(['filtered and sorted 1']);
  await answer('filtered and sorted 1', { data: rowsOf('x'), count: 1 });
  expect(ids()).toEqual(['x']);
});

test('an older answer never replaces a newer one', async () => {
  const { load, answer, ids } = slowList();
  await load('d');
  await load('dewi');
  await answer('dewi 1', { data: rowsOf('dewi'), count: 1 });
  await answer('d 1', { data: rowsOf('dani', 'dewi'), count: 2 });
  expect(ids()).toEqual(['dewi']);
});

test('whoever comes back finds as many pages as before, and all of them or none are new', async () => {
  const { load, loadNextPage, reload, answer, asked, ids } = slowList();
  await load('all');
  await answer('all 1', { data: rowsOf('a'), count: 3 });
  await loadNextPage();
  await answer('all 2', { data: rowsOf('b'), count: 3 });
  await reload('all');
  await answer('all 1', { data: rowsOf('new'), count: 4 });
  expect(ids()).toEqual(['a', 'b']);
  await answer('all 2', { data: rowsOf('a'), count: 4 });
  expect(ids()).toEqual(['new', 'a']);
  await reload('handed over');
  await answer('handed over 1', { data: rowsOf('z'), count: 9 });
  expect([ids(), asked()]).toEqual([['z'], []]);
});

test('rows that cannot be replaced stay, but not at another outlet', async () => {
  const { load, answer, ids } = slowList();
  await load('all');
  await answer('all 1', { data: rowsOf('a'), count: 1 });
  await load('filtered');
  await answer('filtered 1', 'fault');
  expect(ids()).toEqual(['a']);
  await load('filtered');
  await answer('filtered 1', 'cancelled');
  expect(ids()).toEqual(['a']);
  store.dispatch(setAuthData({ currentOutlet: { _id: '7001002', name: 'Bandung' } }));
  await load('all');
  expect(ids()).toEqual(['a']);
  await answer('all 1', 'fault');
  expect(ids()).toEqual([]);
});
