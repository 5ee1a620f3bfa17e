import { chosen } from '@/backend/chosen';
import { day, moment } from '@/backend/records/days';
import { type FlagValues } from '@/backend/records/flags';
import { modes } from '@/backend/records/leadMasters';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { dayOf } from '@/core/dates/dates';
import { axiosInstance } from '@/core/http/client';
import { Config } from '@/core/settings/config';
import { setIsInternetAvailable } from '@/core/store/app';
import { store } from '@/core/store/store';
import { type OptionItem, selectFromTheList } from '@/core/values/selection';
import { type AddFollowupData } from '@/features/followups/enquiry/followupState';
import { createTestDriveForm, type TestDriveProps } from './form/testDriveForm';
import { validateStartTestDrive, validateSubmitTestDrive } from './form/testDriveRules';
import { createTestDriveSubmission } from './testDriveSubmission';

const first = (list: OptionItem[] | undefined) => selectFromTheList(list, list?.[0]?._id);
const picture = `data:image/png;base64,${btoa('picture')}`;

async function openForm(flags: FlagValues, testDriveType: TestDriveProps['testDriveType'] = 'FOLLOWUP') {
  const backend = await signInApp('sales', flags);
  const [lead] = backend.records.leads;
  if (!lead) throw new Error('There are no leads');
  const ways: string[] = [];
  const submit = createTestDriveSubmission({ id: lead._id }, () => ways.push('back'));
  const host = { onSubmit: submit, onCancel: () => ways.push('cancelled') };
  const form = createTestDriveForm(
    testDriveType === 'FOLLOWUP'
      ? { ...host, testDriveType, id: lead._id }
      : { ...host, testDriveType, vehicleInformation: { vehiclePreference: [] } },
  );
  await form.lists.load();
  form.vehicle.MODEL_VALUE(first(form.details.read().modelList));
  return { backend, lead, ways, form, read: form.details.read };
}

test('the distance and duration of a test drive are calculated from the odometer and the times', async () => {
  const { form, read } = await openForm({ TEST_DRIVE_START_KM: true, TEST_DRIVE_START_KM_MANDATORY: true });
  form.startCapturing();
  expect(toasts).toEqual(['error: testDriveDetails.errors.selectStartingKm']);
  form.onTestDriveDetailsChange('STARTING_KM', '120');
  form.onTestDriveDetailsChange('TEST_DRIVE_START_TIME', new Date(`${day()}T10:00`));
  form.startCapturing();
  expect(read()).toMatchObject({ locationCapturingState: 'CAPTURING', disableInitialData: true });
  form.startCapturing();
  form.onTestDriveDetailsChange('ENDING_KM', '95');
  expect(read()).toMatchObject({ locationCapturingState: 'CAPTURED', distance: '0' });
  form.onTestDriveDetailsChange('TEST_DRIVE_END_TIME', new Date(`${day()}T10:45`));

  // Once the drive has ended, the back button goes back to the start of the drive instead of closing the form.
  form.onConfirmClick();
  expect(read()).toMatchObject({ locationCapturingState: 'STATIC', disableInitialData: false });
  form.onTestDriveDetailsChange('STARTING_KM', '85');
  form.onTestDriveDetailsChange('TEST_DRIVE_START_TIME', new Date(`${day()}T10:15`));
  expect(read()).toMatchObject({ distance: '10', duration: '30' });
  form.onTestDriveDetailsChange('TEST_DRIVE_START_TIME', new Date(`${day()}T11:00`));
  expect(read()).toMatchObject({ endTime: null, duration: 0 });
});

test('the back button of the test-drive form goes back one stage of the drive at a time', async () => {
  const measured = { TEST_DRIVE_ROUTE_CAPTURING: true };
  const drive = { route: [[-6.2, 106.8]], duration: '1.50', distance: '0.00' } as const;
  const cases = [
    { flags: measured, type: 'FOLLOWUP' },
    { flags: {}, type: 'CREATE_ENQUIRY' },
  ] as const;
  for (const { flags, type } of cases) {
    const { form, read, ways } = await openForm(flags, type);
    form.startCapturing();
    form.onRouteCaptured({ ...drive, route: [...drive.route] as [number, number][] });
    form.onConfirmClick();
    const isMeasured = type === 'FOLLOWUP';
    expect(read().locationCapturingState).toBe(isMeasured ? 'CAPTURING' : 'STATIC');
    if (!isMeasured) form.startCapturing();
    form.onConfirmClick();
    expect(read()).toMatchObject({
      locationCapturingState: 'STATIC',
      duration: 0,
      storedPreviousLocation: [],
    });
    expect(ways).toEqual([]);
    form.onConfirmClick();
    expect(ways).toEqual(['cancelled']);
  }
});

test('without a network, only a new enquiry accepts a test drive without choices from the service', async () => {
  const flags = { TEST_DRIVE_VEHICLE: true, TEST_DRIVE_DOCUMENT1_MANDATORY: true };
  const { form } = await openForm(flags, 'CREATE_ENQUIRY');
  const modes = form.followup.read().currentFollowupModeList;
  const drive = {
    ...form.details.read(),
    ...{ testDriveVehicleList: [], testDriveVehicleValue: null, distance: '3', duration: 5 },
    ...{ idProofType1List: [], idProofType1Number: '31', idProof1Document: { uri: picture } },
  };
  const outcome: AddFollowupData = {
    ...form.followup.read(),
    ...{
      likelyPurchaseDate: day(5),
      currentStatusList: [],
      nextFollowUpDateAndTime: day(2),
      remarks: 'Nice',
    },
    ...{ currentFollowupModeValue: first(modes), nextFollowupModeValue: first(modes) },
    nextFollowupStageValue: first(form.followup.read().nextFollowupStageList),
  };
  const isAccepted = (type: TestDriveProps['testDriveType']) => [
    validateStartTestDrive(drive, type),
    validateSubmitTestDrive(drive, outcome, type),
  ];
  expect(isAccepted('CREATE_ENQUIRY')).toEqual([false, false]);
  store.dispatch(setIsInternetAvailable(false));
  expect(isAccepted('CREATE_ENQUIRY')).toEqual([true, true]);
  expect(isAccepted('FOLLOWUP')).toEqual([false, false]);

  // Once the network has returned, the status can be loaded. The document was entered before the drive.
  store.dispatch(setIsInternetAvailable(true));
  const known = { ...outcome, currentStatusValue: first([{ _id: Config.HOT_ID, value: 'Hot' }]) };
  expect(validateSubmitTestDrive(drive, known, 'CREATE_ENQUIRY')).toBe(true);
});

test('submitting the test drive of a new enquiry without a network shows no error', async () => {
  await signInApp('sales');
  const onSubmit = jest.fn();
  const form = createTestDriveForm({
    ...{ onSubmit, onCancel() {}, testDriveType: 'CREATE_ENQUIRY' },
    vehicleInformation: { vehiclePreference: [] },
  });
  store.dispatch(setIsInternetAvailable(false));
  Object.assign(axiosInstance.defaults, { env: { fetch: () => Promise.reject(new Error('Network Error')) } });
  await form.lists.load();
  form.details.write({ distance: '3', duration: 5 });
  const choice = chosen('1');
  form.followup.write({
    ...{ currentFollowupModeValue: choice, nextFollowupModeValue: choice, nextFollowupStageValue: choice },
    ...{ likelyPurchaseDate: day(5), remarks: 'Nice' },
  });
  await form.onSubmit();
  expect([toasts, onSubmit.mock.calls.length]).toEqual([[], 1]);
});

test.each([
  [true, day(1), []],
  [false, '', ['error: addFollowUps.errors.nextFollowUpDateAndTime']],
])(
  'if a follow-up today would lock the app (%j) and the customer buys today, the next follow-up is on "%s"',
  async (ENQUIRY_FOLLOWUP_DUE_DISABLER, followupDay, errors) => {
    const { form } = await openForm({ ENQUIRY_FOLLOWUP_DUE_DISABLER });
    const followupFor = (purchaseDay: string) => {
      form.onLikelyPurchaseDateClick();
      const { onConfirm } = store.getState().dateTimePicker.datePickerDetails;
      onConfirm({ startDate: new Date(`${purchaseDay}T12:00`) });
      const { nextFollowUpDateAndTime: planned } = form.followup.read();
      return planned ? dayOf(planned) : '';
    };
    expect([followupFor(day()), toasts]).toEqual([followupDay, errors]);
    form.onAddFollowupDataChange('NEXT_FOLLOWUP_DATE_AND_TIME', null);
    expect([followupFor(day(3)), followupFor(day())]).toEqual(['', followupDay]);
  },
);

test('a test drive isn’t saved if its required signature can’t be uploaded', async () => {
  const { backend, lead, ways, form } = await openForm({
    TEST_DRIVE_ROUTE_CAPTURING: true,
    TEST_DRIVE_DIGITAL_SIGNATURE_MANDATORY: true,
  });
  form.startCapturing();
  // The picture of the route fails to load. It is requested again when the form is sent.
  backend.faults.add({ path: '/zep-enquiry/v1/location/static-route', status: 500 });
  form.onRouteCaptured({ route: [], duration: '12.35', distance: '3.10' });
  await until(() => !!form.routePicture.read().failure);
  form.onTestDriveDetailsChange('DIGITAL_SIGNATURE_URL', picture);
  const { followup } = form;
  const { currentFollowupModeList, nextFollowupStageList } = followup.read();
  followup.write({
    likelyPurchaseDate: day(5),
    currentStatusValue: { selectedList: [{ _id: Config.HOT_ID, value: 'Hot' }] },
    currentFollowupModeValue: selectFromTheList(currentFollowupModeList, modes.showroom.id),
    nextFollowupModeValue: first(currentFollowupModeList),
    nextFollowupStageValue: first(nextFollowupStageList),
    nextFollowUpDateAndTime: moment(2, '10:00').slice(0, 19),
  });
  const isOver = () => !store.getState().app.isLoading;

  backend.faults.add({ path: '/zep-enquiry/v1/leads/putS3Object', status: 500 });
  const before = backend.records.followups.length;
  await form.onSubmit();
  await until(isOver);
  expect(backend.records.followups).toHaveLength(before);
  expect(toasts).toHaveLength(1);

  // The drive is saved, but the response is lost.
  backend.faults.add({ path: '/zep-followup/v1/followup/post-followup', status: 500, after: true });
  await form.onSubmit();
  await until(isOver);
  expect(ways).toEqual([]);

  await Promise.all([form.onSubmit(), form.onSubmit()]);
  await until(() => ways.length > 0);
  expect(ways).toEqual(['back']);
  expect(backend.records.followups.slice(before)).toEqual([
    expect.objectContaining({
      lead_id: lead._id,
      current_followup_stage_id: Config.TEST_DRIVE_ID,
      test_drive_distance: 3.1,
      test_drive_duration: 12.35,
      test_drive_date: day(),
      digital_signature: expect.stringContaining('_signature.jpg'),
      test_drive_root_image: expect.stringContaining('.png'),
      id_proof_1_url: null,
      id_proof_1_id: '',
    }),
  ]);
});
