import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { createScoreSettings } from './createScoreSettings';
import { hasChanges } from './scoreParameters';

async function open() {
  const { records, faults } = await signInApp('manager');
  const settings = createScoreSettings();
  await settings.loaded.load();
  toasts.length = 0;
  const { read } = settings.state;
  const isChanged = () => hasChanges(read().listed, read().saved);
  const weightOf = (id: string) => read().listed.find(one => one.parameter_id === id)?.weightage;
  return { ...settings, records, faults, read, isChanged, weightOf };
}

test.each([
  ['12', 12],
  ['12a', 12],
  ['1.5', 1],
  ['-7', -7],
  ['', 0],
  ['abc', 25],
  ['-', 25],
])('after the user types "%s", the weightage of a lead score parameter is %s', async (text, weightage) => {
  const { onWeightageChange, weightOf, isChanged } = await open();
  onWeightageChange('test_drive_done', text);
  expect(weightOf('test_drive_done')).toBe(weightage);
  expect(isChanged()).toBe(weightage !== 25);
  onWeightageChange('test_drive_done', '25');
  expect(isChanged()).toBe(false);
});

test("an outlet can replace the distributor's lead score configuration with its own", async () => {
  const settings = await open();
  const { read, isChanged, weightOf } = settings;
  expect(read()).toMatchObject({
    level: 'distributor',
    available: [{ parameter_id: 'home_visit_done' }, {}],
  });

  settings.onRemove('loan_approved');
  settings.onAddParameters(['home_visit_done']);
  expect(read().listed.at(-1)).toMatchObject({
    parameter_id: 'home_visit_done',
    is_active: true,
    weightage: 0,
  });
  expect(read().available.at(-1)).toMatchObject({ parameter_id: 'loan_approved', weightage: 0 });
  await settings.handleSave();
  expect(toasts.splice(0)).toEqual(['error: leadScoreSettings.errors.totalWeightageMustBe100']);

  settings.onWeightageChange('home_visit_done', '5');
  settings.faults.add({
    path: '/zep-enquiry/v1/lead-scoring/configuration/dealer',
    status: 500,
    message: 'Not now',
    times: 1,
  });
  await settings.handleSave();
  expect([toasts.splice(0), isChanged()]).toEqual([['error: Not now'], true]);
  await settings.handleSave();
  expect([toasts.splice(0), isChanged()]).toEqual([['success: Configuration saved'], false]);

  const path = '/zep-enquiry/v1/lead-scoring/configuration/dealer';
  settings.faults.add({ path, status: 500, after: true });
  const swap = (one: string, other: string) => {
    settings.onWeightageChange('home_visit_done', one);
    settings.onWeightageChange('test_drive_done', other);
  };
  swap('25', '5');
  await settings.handleSave();
  swap('5', '25');
  expect(isChanged()).toBe(true);
  await settings.handleSave();
  expect(isChanged()).toBe(false);
  toasts.length = 0;

  settings.onWeightageChange('home_visit_done', '50');
  await settings.loaded.load();
  expect(read()).toMatchObject({ level: 'dealership' });
  expect(weightOf('home_visit_done')).toBe(5);
  expect(read().available.map(one => one.parameter_id)).toEqual(['loan_approved', 'not_reached']);

  await settings.performReset();
  await settings.loaded.requireData();
  expect(read()).toMatchObject({ level: 'distributor' });
  expect(weightOf('loan_approved')).toBe(5);
});

test("if an outlet's lead score configuration can't be loaded, the distributor's isn't used instead", async () => {
  const settings = await open();
  settings.onWeightageChange('test_drive_done', '30');
  settings.onWeightageChange('loan_approved', '0');
  await settings.handleSave();
  settings.faults.add({ path: '/zep-enquiry/v1/lead-scoring/configuration/7001001', status: 500, times: 1 });
  settings.loaded.clear();
  await settings.loaded.load();
  expect(settings.loaded.read()).toMatchObject({ data: undefined, failure: expect.any(String) });
  await settings.loaded.requireData();
  expect(settings.read().level).toBe('dealership');
});
