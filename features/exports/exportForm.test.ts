import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { createExportForm } from './exportForm';
import { generatePayload } from './exportState';

jest.mock('expo-router', () => ({}));

test('leads are exported only after the user has agreed to handle the data with care', async () => {
  const { records } = await signInApp('manager');
  const form = createExportForm();
  const before = records.leadExports.length;
  await form.lists.load();

  form.onOpenConfirmExportModal();
  await form.onConfirmExport();
  expect([records.leadExports.length, form.section.read().isConfirmExportModalVisible]).toEqual([
    before,
    true,
  ]);

  form.onChange('CONSENT_ACCEPTED', true);
  await Promise.all([form.onConfirmExport(), form.onConfirmExport()]);
  expect(records.leadExports.length).toBe(before + 1);
  expect(toasts).toEqual([
    'error: exportLeads.toasts.acceptConsent',
    'success: exportLeads.toasts.downloadableLinkSuccess',
  ]);
});

test('if a filter is confirmed without a selected option, the export request contains an empty list for it', () => {
  const { section, onChange, clearFilters } = createExportForm();
  onChange('LEAD_MODE', null); // the drop-down passes null if nothing is chosen
  onChange('DOWNLOAD_MODE', { selectedList: [{ _id: 'email', value: 'By e-mail' }] });
  const body = generatePayload(section.read());
  expect(body).toMatchObject({ lead_mode_id: [] });
  expect([Object.hasOwn(body, 'status'), Object.hasOwn(body, 'is_download')]).toEqual([false, false]);
  clearFilters();
  expect(generatePayload(section.read())).toMatchObject({ is_download: 1 });
  expect(generatePayload(section.read())).not.toHaveProperty('lead_mode_id');
});
