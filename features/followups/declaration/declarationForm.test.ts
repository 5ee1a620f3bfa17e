import { moment, day } from '@/backend/records/days';
import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { setSubmitTestDriveForm, setVehicleAvailabilityAlertVisible } from '@/core/store/app';
import { store } from '@/core/store/store';
import { selectSingleDataFromDropDownList } from '@/core/values/selection';
import { createDeclarationForm } from './declarationForm';

const mockSaved: string[] = [];
let mockFolder: 'saved' | 'refused' | 'failed' = 'saved';
// Replace the folder picker, which exists only on a device.
jest.mock('@/core/device/documents', () => ({
  ...jest.requireActual('@/core/device/documents'),
  downloadBase64File: async ({ fileName }: { fileName: string }) => {
    if (mockFolder === 'saved') mockSaved.push(fileName);
    return mockFolder;
  },
}));

beforeEach(() => {
  mockSaved.length = 0;
});

async function openForm(flags: FlagValues = {}) {
  const backend = await signInApp('sales', flags);
  const [lead] = backend.records.leads;
  if (!lead) throw new Error('There are no leads');
  lead.email_reminder_date = [];
  const last = backend.records.followups.findLast(one => one.lead_id === lead._id);
  if (last) last.email_reminder_date = moment(2, '17:00');
  const ways: string[] = [];
  const papers: string[] = [];
  const form = createDeclarationForm(lead._id, {
    leave: () => ways.push('back'),
    show: ({ url }) => papers.push(atob(url)),
  });
  await form.lists.load();
  form.onTestDriveDetailsChange('REGISTARTION_NUMBER', 'B 1');
  form.onTestDriveDetailsChange('DEPATURE_KM', '12a0');
  form.onTestDriveDetailsChange('DEPATURE_FUEL', '150');
  return { backend, form, ways, papers, read: form.declaration.read };
}

test('the test-drive declaration form closes only after its document is saved', async () => {
  const { form, ways, read } = await openForm({
    TEST_DRIVE_MODEL_VARIANT_VEHICLE_IN_TEST_DRIVE_DECLARATION: false,
  });
  expect(read()).toMatchObject({ depatureDate: day(2), depatureKm: '120', depatureFuel: '100' });
  expect(read().depatureTime).toContain('T17:00');
  for (const outcome of ['refused', 'failed', 'saved'] as const) {
    mockFolder = outcome;
    await form.handleSubmitPress();
  }
  expect(toasts).toEqual([
    'error: common.errors.somethingWrong',
    'success: createEnquiry.enquirySummary.actions.fileDownloaded',
  ]);
  expect(ways).toEqual(['back']);
  expect(mockSaved).toEqual([expect.stringMatching(/^test-drive-declaration-\d{14}\.pdf$/)]);
});

test('if the vehicle is already reserved for another test drive, the user must confirm the declaration before it is saved', async () => {
  mockFolder = 'saved';
  const { backend, form, ways, read } = await openForm({
    TEST_DRIVE_MODEL_VARIANT_VEHICLE_IN_TEST_DRIVE_DECLARATION: true,
    TEST_DRIVE_VEHICLE: true,
    PREVENT_DOUBLE_BOOKING: true,
  });
  form.vehicle.MODEL_VALUE(selectSingleDataFromDropDownList(read().modelList, 'ARN') ?? null);
  await form.lists.requireData();
  const vehicle = read().testDriveVehicleList?.[0];
  form.vehicle.TEST_DRIVE_VEHICLE_VALUE({ selectedList: vehicle ? [vehicle] : [] });
  expect(read()).toMatchObject({ registartionNumber: 'B 1200 KRV', vinNumber: 'TD-ARN12M' });
  form.onTestDriveDetailsChange('DEPATURE_TIME', `${day()}T12:00`); // the sample vehicles are already booked at noon

  backend.faults.add({ path: '/zep-followup/v1/followup/check-test-drive-availability', status: 500 });
  await form.handleSubmitPress();
  expect([toasts.length, ways.length]).toEqual([1, 0]);

  const isAsking = () => store.getState().app.vehicleAvailabilityAlertVisible;
  const no = form.handleSubmitPress();
  await until(isAsking);
  store.dispatch(setVehicleAvailabilityAlertVisible(false));
  await no;
  expect(ways).toEqual([]);

  const yes = form.handleSubmitPress();
  await until(isAsking);
  store.dispatch(setSubmitTestDriveForm(true));
  store.dispatch(setVehicleAvailabilityAlertVisible(false));
  await yes;
  expect(ways).toEqual(['back']);
});

test('a test-drive declaration names the signed-in user even if another representative was entered', async () => {
  const { form, papers } = await openForm({
    TEST_DRIVE_MODEL_VARIANT_VEHICLE_IN_TEST_DRIVE_DECLARATION: false,
  });
  form.onTestDriveDetailsChange('REPRESENTATIVE_NAME', 'Rangga Aditama');
  await form.onPreviewTestForm();
  expect(papers).toEqual([expect.stringContaining(store.getState().auth.userDetails.fullName)]);
});

test('a declared test drive can end in the minute in which it began, but not earlier', async () => {
  mockFolder = 'saved';
  const { form, ways } = await openForm({
    TEST_DRIVE_MODEL_VARIANT_VEHICLE_IN_TEST_DRIVE_DECLARATION: false,
    END_DATETIME_IN_TEST_DRIVE_DECLARATION_MANDATORY: true,
  });
  form.onTestDriveDetailsChange('DEPATURE_TIME', `${day(2)}T17:00:00`);
  form.onTestDriveDetailsChange('TEST_DRIVE_END_DATE', day(2));
  form.onTestDriveDetailsChange('TEST_DRIVE_END_TIME', `${day(2)}T16:59:00`);
  await form.handleSubmitPress();
  expect(toasts).toEqual([expect.stringMatching(/EndTimeShouldNotBeLessThanDepartureTime$/)]);
  form.onTestDriveDetailsChange('TEST_DRIVE_END_TIME', `${day(2)}T17:00:00`);
  await form.handleSubmitPress();
  expect(ways).toEqual(['back']);
});
