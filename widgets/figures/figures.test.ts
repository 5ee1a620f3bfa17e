import { setAuthData } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { type ServiceResult } from '@/services/serviceResult';
import { createFigures } from './figures';

const answered = (data: number): ServiceResult<number> => ({ error: false, data });
const failed: ServiceResult<number> = { error: true, message: 'Busy' };
const enterOutlet = (name: string) => store.dispatch(setAuthData({ currentOutlet: { _id: name, name } }));

test('if a number on a screen becomes outdated while it is loading, the late response is ignored', async () => {
  const figures = createFigures<'leads' | 'sales'>();
  const written: (number | string | undefined)[] = [];
  const load = (name: 'leads' | 'sales', result: ServiceResult<number> | Promise<ServiceResult<number>>) =>
    figures.load(
      name,
      Promise.resolve(result),
      value => written.push(value),
      () => written.push('failed'),
    );

  await load('leads', answered(3));
  await load('sales', failed);
  expect(figures.standings.read()).toEqual({ leads: 'answered', sales: 'failed' });

  let reply = (_: ServiceResult<number>) => {};
  const late = load('leads', new Promise(done => (reply = done)));
  figures.invalidate('leads');
  reply(answered(9));
  await late;
  expect(figures.standings.read()).toMatchObject({ leads: 'asked' });
  await load('leads', answered(4));
  expect(written).toEqual([3, 'failed', 4]);

  enterOutlet('Bandung');
  await load('leads', answered(5));
  expect(figures.standings.read()).toEqual({ leads: 'answered' });
});
