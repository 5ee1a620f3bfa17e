import { signInApp } from '@/backend/signedInApp';
import { dayjs } from '@/core/dates/dates';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { answer, sent } from '@/services/testing/cannedAnswers';
import { loadCurrencies } from './currencies';

const path = '/masters/currencies';

test('the exchange rates are loaded once a day, and again after a change of outlet', async () => {
  const { faults } = await signInApp('manager');
  const rates = async () => (await loadCurrencies()).map(({ exchangeRate }) => exchangeRate);
  const today = await rates();
  const outdated = () =>
    store.dispatch(setAuthData({ currency: [{ _id: 'SGD', value: 'SGD', exchangeRate: 1 }] }));

  outdated();
  expect(await rates()).toEqual([1]);
  store.dispatch(setAuthData({ currentOutlet: { _id: '7001002', name: 'Kelapa Gading' } }));
  expect(await rates()).toEqual(today);

  outdated();
  jest.useFakeTimers({
    now: dayjs().add(1, 'day').valueOf(),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout'],
  });
  faults.add({ path, status: 500 });
  expect(await rates()).toEqual([1]); // better than none
  expect(await rates()).toEqual(today);
});

test('if the service returns no currencies, the known exchange rates stay and are requested again', async () => {
  await signInApp('manager');
  const known = [{ _id: 'SGD', value: 'SGD', exchangeRate: 1 }];
  store.dispatch(setAuthData({ currency: known, currencyDay: '2024-05-02' }));
  answer(() => ({ body: { data: [] } }));
  expect(await loadCurrencies()).toEqual(known);
  const requests = sent.length;
  expect(await loadCurrencies()).toEqual(known);
  expect(sent).toHaveLength(2 * requests);
});
