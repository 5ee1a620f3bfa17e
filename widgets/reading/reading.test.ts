import { dismissed, recordToasts, toasts } from '@/backend/toasts';
import { toast } from '@/core/screen/toast';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { createReading } from './reading';

beforeEach(() => {
  recordToasts();
  atOutlet('A');
});

const atOutlet = (_id: string) => store.dispatch(setAuthData({ currentOutlet: { _id, name: _id } }));

/** A reading whose answers come when the test says so. */
function openReading() {
  const waiting: ((result: ServiceResult<string>) => void)[] = [];
  const asked: string[] = [];
  const reading = createReading((question: string) => {
    asked.push(question);
    return new Promise<ServiceResult<string>>(answer => waiting.push(answer));
  });
  const answer = async (at: number, data: string) => {
    waiting[at]?.({ error: false, data });
    await new Promise(setImmediate);
  };
  const refuse = async (at: number) => {
    waiting[at]?.({ error: true, message: 'Closed' });
    await new Promise(setImmediate);
  };
  return { reading, asked, answer, refuse };
}

test('only the newest question counts; the same one keeps what shows, another one takes it away', async () => {
  const { reading, answer, refuse } = openReading();
  void reading.ask('red');
  void reading.ask('blue');
  await answer(1, 'Blue');
  await answer(0, 'Red');
  expect(reading.read()).toEqual({ data: 'Blue', isLoading: false, failure: undefined });

  void reading.askAgain();
  await refuse(2);
  expect(reading.read()).toEqual({ data: 'Blue', isLoading: false, failure: 'Closed' });

  void reading.ask('red');
  expect(reading.read()).toEqual({ data: undefined, isLoading: true, failure: undefined });
});

test('a button waits for the answer, asks once more after a failure, and gets nothing that is out of date', async () => {
  const { reading, asked, answer, refuse } = openReading();
  expect(await reading.settle()).toBeUndefined();
  void reading.ask('red');
  const settled = reading.settle();
  await refuse(0);
  await answer(1, 'Red');
  expect(await settled).toBe('Red');

  void reading.askAgain();
  const second = reading.settle();
  await refuse(2);
  await refuse(3);
  expect(await second).toBeUndefined();
  expect(asked).toHaveLength(4);
});

test('what the page says is said besides only where somebody waits for it; messages of others stay', async () => {
  const { reading, refuse } = openReading();
  toast.error('Down', { isAside: true });
  toast.error('Closed', { isAside: true });
  void reading.ask('red');
  await refuse(0);
  expect(dismissed).toEqual(['Closed']);

  toast.error('Closed');
  recordToasts();
  const settled = reading.settle();
  await new Promise(setImmediate);
  await refuse(1);
  await settled;
  expect(toasts).toEqual(['error: Closed']);
  void reading.askAgain();
  expect(dismissed).not.toContain('Closed');
});

test('what another outlet answers is asked anew at this one', async () => {
  const { reading, asked, answer } = openReading();
  void reading.ask('red');
  atOutlet('B');
  await answer(0, 'Red at A');
  expect(reading.read()).toMatchObject({ data: undefined, isLoading: true });
  await answer(1, 'Red at B');
  expect(reading.read().data).toBe('Red at B');
  expect(asked).toEqual(['red', 'red']);
});

test('an answer that can’t be taken over ends the wait as a failure', async () => {
  const kept = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const reading = createReading(async () => ({ error: false as const, data: 'Red' }), {
    take: () => {
      throw new TypeError("Cannot read properties of undefined (reading 'name')");
    },
  });
  await reading.ask();
  expect(reading.read()).toEqual({
    data: undefined,
    isLoading: false,
    failure: t('common.errors.somethingWrong'),
  });
  kept.mockRestore();
});
