import { setIsInternetAvailable } from '@/core/store/app';
import { store } from '@/core/store/store';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { fetchPlaces } from './addresses';

const postalCode = (name: string, village?: string) => ({
  ...(village && { addressLevel4: { guid: village, name: 'Menteng' } }),
  addressLevel5: { guid: name, name },
});

beforeEach(async () => {
  store.dispatch(setIsInternetAvailable(true));
  await configure();
});

test.each([
  {
    title: 'leaves out the postal codes of another village with the same name',
    rows: [postalCode('10310', 'jakarta'), postalCode('73111', 'borneo'), postalCode('10311')],
    offered: ['10310', '10311'],
  },
  {
    title: 'contains all postal codes if none belongs to the chosen village',
    rows: [postalCode('73111', 'borneo'), postalCode('10311')],
    offered: ['73111', '10311'],
  },
  {
    title: 'contains the postal codes of all villages with the same name if it has several pages',
    rows: [postalCode('10310', 'jakarta'), postalCode('73111', 'borneo')],
    totalRecords: 26,
    offered: ['10310', '73111'],
  },
])('the list of postal codes $title', async ({ rows, totalRecords = rows.length, offered }) => {
  answer(() => ({ body: { data: rows, totalRecords } }));
  const result = await fetchPlaces(5, { level: 4, id: 'jakarta', name: 'Menteng' });
  expect(result).toMatchObject({
    data: offered.map(value => ({ value })),
    totalCount: totalRecords === rows.length ? offered.length : totalRecords,
  });
});

test('the list of places below a postal code contains those of all its villages', async () => {
  const rows = ['beteng', 'krajan'].map(village => ({
    addressLevel5: { guid: `${village}/57481`, name: '57481' },
    addressLevel6: { guid: village, name: 'RW 1' },
  }));
  answer(() => ({ body: { data: rows, totalRecords: 2 } }));
  const result = await fetchPlaces(6, { level: 5, id: 'beteng/57481', name: '57481' });
  expect(result).toMatchObject({ data: [{ _id: 'beteng' }, { _id: 'krajan' }], totalCount: 2 });
});
