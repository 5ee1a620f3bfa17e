import { dismissed, recordToasts, toasts } from '@/backend/toasts';
import { toast } from '@/core/screen/toast';
import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { type ServiceResult } from '@/services/serviceResult';
import { createResource } from './resource';

beforeEach(() => {
  recordToasts();
  atOutlet('A');
});

const atOutlet = (_id: string) => store.dispatch(setAuthData({ currentOutlet: { _id, name: _id } }));

/** Creates a resource whose requests are answered by the test. */
function openResource() {
  const waiting: ((result: ServiceResult<string>) => void)[] = [];
  const asked: string[] = [];
  const resource = createResource((question: string) => {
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
  return { resource, asked, answer, refuse };
}

test('a resource keeps its old data during a reload', async () => {
  const { resource, answer, refuse } = openResource();
  void resource.load('red');
  void resource.load('blue');
  await answer(1, 'Blue');
  await answer(0, 'Red');
  expect(resource.read()).toEqual({ data: 'Blue', isLoading: false, failure: undefined });

  void resource.reload();
  await refuse(2);
  expect(resource.read()).toEqual({ data: 'Blue', isLoading: false, failure: 'Closed' });

  void resource.load('red');
  expect(resource.read()).toEqual({ data: undefined, isLoading: true, failure: undefined });
});

test('requireData repeats a failed request once', async () => {
  const { resource, asked, answer, refuse } = openResource();
  expect(await resource.requireData()).toBeUndefined();
  void resource.load('red');
  const settled = resource.requireData();
  await refuse(0);
  await answer(1, 'Red');
  expect(await settled).toBe('Red');

  void resource.reload();
  const second = resource.requireData();
  await refuse(2);
  await refuse(3);
  expect(await second).toBeUndefined();
  expect(asked).toHaveLength(4);
});

test('if a resource can’t be loaded, a toast appears only if an action needs the data', async () => {
  const { resource, refuse } = openResource();
  toast.error('Down', { isAside: true });
  toast.error('Closed', { isAside: true });
  void resource.load('red');
  await refuse(0);
  expect(dismissed).toEqual(['Closed']);

  toast.error('Closed');
  recordToasts();
  const settled = resource.requireData();
  await new Promise(setImmediate);
  await refuse(1);
  await settled;
  expect(toasts).toEqual(['error: Closed']);
  void resource.reload();
  expect(dismissed).not.toContain('Closed');
});

test('when the user switches to another outlet, a resource loads that outlet’s data', async () => {
  const { resource, asked, answer } = openResource();
  void resource.load('red');
  atOutlet('B');
  await answer(0, 'Red at A');
  expect(resource.read()).toMatchObject({ data: undefined, isLoading: true });
  await answer(1, 'Red at B');
  expect(resource.read().data).toBe('Red at B');
  expect(asked).toEqual(['red', 'red']);
});

test('a resource reports a failure if its response can’t be processed', async () => {
  const kept = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const resource = createResource(async () => ({ error: false as const, data: 'Red' }), {
    take: () => {
      throw new TypeError("Cannot read properties of undefined (reading 'name')");
    },
  });
  await resource.load();
  expect(resource.read()).toEqual({
    data: undefined,
    isLoading: false,
    failure: t('common.errors.somethingWrong'),
  });
  kept.mockRestore();
});
