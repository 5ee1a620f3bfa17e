import { month } from '@/backend/records/days';
import { startBackend } from '@/backend/testClient';

const dewi = '7001001-1001';

async function signedIn(userName: string) {
  const { ask } = await startBackend().signIn(userName);
  const targets = async (query: object) => (await ask('/v1/target/get-target', query)).data;
  const save = (target: object) => ask('/v1/target/add-new-target', { year_month: month(1), ...target });
  return { targets, save };
}

test('a user sees the sales targets of the employees who report to them', async () => {
  const count = async (userName: string) =>
    (await (await signedIn(userName)).targets({ year_month: month() })).length;
  expect([await count('sales'), await count('leader'), await count('manager')]).toEqual([1, 4, 8]);
});

test('a new sales target replaces the earlier targets for the same vehicle models', async () => {
  const { targets, save } = await signedIn('manager');
  const held = async () => {
    const saved: { model_code?: string; enquiries_target: number }[] = await targets({
      year_month: month(1),
    });
    return saved.map(one => `${one.model_code ?? 'all'} ${one.enquiries_target}`).sort();
  };
  const target = (enquiries_target: number, model_code?: string) =>
    save({ user_id: [dewi], target: { enquiries_target }, ...(model_code && { model_code: [model_code] }) });

  await target(1, 'ARN');
  await target(2, 'BYU');
  await target(3, 'ARN');
  expect(await held()).toEqual(['ARN 3', 'BYU 2']);
  await target(9);
  expect(await held()).toEqual(['all 9']);
  await target(4, 'CKR');
  expect(await held()).toEqual(['CKR 4']);
});
