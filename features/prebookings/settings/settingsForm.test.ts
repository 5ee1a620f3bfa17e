import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { axiosInstance } from '@/core/http/client';
import { createSettingsForm } from './settingsForm';

const mockBack = jest.fn();
jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => mockBack() } }));

beforeEach(() => {
  mockBack.mockClear();
});

const open = () => createSettingsForm(way => way());

test('all models are selected in the approval settings until a selection is saved', async () => {
  await signInApp('manager');
  const first = open();
  await first.saved.load();
  const { models, model_ids } = first.state.read();
  expect(model_ids).toEqual(models.map(({ _id }) => _id));

  const chosen = model_ids.slice(1, 3);
  first.change({ model_ids: chosen });
  for (const timer_in_hours of ['', '00:00']) {
    first.change({ timer_in_hours });
    await first.handleOnSubmitPress();
    expect(mockBack).not.toHaveBeenCalled();
  }
  first.change({ timer_in_hours: '07:05', is_enabled: false });
  await first.handleOnSubmitPress();
  expect(mockBack).toHaveBeenCalledTimes(1);

  const second = open();
  await second.saved.load();
  expect(second.state.read()).toEqual({
    models,
    model_ids: chosen,
    timer_in_hours: '07:05',
    is_enabled: false,
  });
});

test('saving the approval settings keeps other settings that a colleague has changed', async () => {
  const { records } = await signInApp('manager');
  const saved = { model_ids: ['DMR'], timer_in_hours: '02:00', is_enabled: true };
  records.prebookingSettings['7001001'] = saved;
  const form = open();
  await form.saved.load();
  const noted = { updated_by: 'KRV' };
  records.prebookingSettings['7001001'] = { ...saved, ...noted, timer_in_hours: '09:00' };
  form.change({ timer_in_hours: '03:00' });
  form.change({ timer_in_hours: '02:00', is_enabled: false });
  await form.handleOnSubmitPress();
  expect(records.prebookingSettings['7001001']).toEqual({
    ...saved,
    timer_in_hours: '09:00',
    is_enabled: false,
  });
});

test('after a lost response, a change of the approval settings can be undone', async () => {
  const { faults, records } = await signInApp('manager');
  const saved = { model_ids: ['DMR'], timer_in_hours: '02:00', is_enabled: true };
  records.prebookingSettings['7001001'] = saved;
  const form = open();
  await form.saved.load();
  form.change({ is_enabled: false });
  faults.add({ path: '/zep-enquiry/v1/leads/save-preebooking-timer-data', status: 500, after: true });
  await form.handleOnSubmitPress();
  expect(records.prebookingSettings['7001001']).toMatchObject({ is_enabled: false });
  form.change({ is_enabled: true });
  await form.handleOnSubmitPress();
  expect(records.prebookingSettings['7001001']).toEqual(saved);
});

test('an approval time isn’t saved if a colleague has just changed the models to which it applies', async () => {
  const { records } = await signInApp('manager');
  records.prebookingSettings['7001001'] = {
    model_ids: ['DMR'],
    timer_in_hours: '02:00',
    is_enabled: true,
  };
  const form = open();
  await form.saved.load();
  const byColleague = { model_ids: ['ARN'], timer_in_hours: '02:00', is_enabled: true };
  records.prebookingSettings['7001001'] = byColleague;
  form.change({ timer_in_hours: '03:00' });
  await form.handleOnSubmitPress();
  expect(toasts).toEqual([expect.stringMatching(/^error: Nothing was saved/)]);
  expect(records.prebookingSettings['7001001']).toBe(byColleague);
});

test('if some approval settings are missing from a response, saving the others doesn’t delete them', async () => {
  const { records } = await signInApp('manager');
  const saved = { model_ids: ['DMR'], timer_in_hours: '02:00', is_enabled: true };
  records.prebookingSettings['7001001'] = saved;
  const form = open();
  await form.saved.load();
  records.prebookingSettings['7001001'] = { model_ids: null, is_enabled: true };
  form.change({ is_enabled: false });
  await form.handleOnSubmitPress();
  expect(records.prebookingSettings['7001001']).toEqual({ ...saved, is_enabled: false });
});

test('approval settings can’t be saved before the stored ones are loaded', async () => {
  const { records } = await signInApp('manager');
  const saved = { model_ids: ['DMR'], timer_in_hours: '02:00', is_enabled: true };
  const form = open();
  const { env } = axiosInstance.defaults;
  axiosInstance.defaults.env = { fetch: () => Promise.reject(new TypeError('Failed to fetch')) };
  await form.saved.load();
  axiosInstance.defaults.env = env;
  form.change({ ...saved, timer_in_hours: '09:00' });
  await form.handleOnSubmitPress();
  await form.saved.requireData();
  expect(records.prebookingSettings).toEqual({});
  expect(form.state.read().timer_in_hours).toBe('');
});
