import { chosen } from '@/backend/chosen';
import { day, moment } from '@/backend/records/days';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { dayOf, formatDateTimeTimezone } from '@/core/dates/dates';
import { Config } from '@/core/settings/config';
import { setIsInternetAvailable, setVehicleAvailabilityAlertVisible } from '@/core/store/app';
import { store } from '@/core/store/store';
import { idOf, selectFromTheList } from '@/core/values/selection';
import { createEnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { t } from '@/i18n/i18n';
import { createFollowupStep } from './followupStep';
import { canChoosePlannedVehicle, validateFollowupInformation } from './followupStepRules';

const boxes = { TEST_DRIVE_CHECKBOX_FEATURE: true, TEST_DRIVE_VEHICLE: true };

async function openForm(flags = {}, userName = 'manager') {
  const backend = await signInApp(userName, flags);
  const sections = createEnquirySections({});
  const { step, actions } = createFollowupStep(sections);
  await step.lists.load();
  return { ...step, ...actions, sections, read: sections.followupInformation.read, backend };
}

const visit = chosen(Config.SHOWROOM_VISIT_ID);

/** Picks a day in the open date picker. */
const answer = (date: string) =>
  store.getState().dateTimePicker.datePickerDetails.onConfirm({ startDate: new Date(`${date}T12:00`) });

test('choosing a likely purchase date sets the enquiry’s status', async () => {
  const { openLikelyPurchaseDatePicker, read } = await openForm({
    APPEND_ASSIGN_TO_SELF_IN_GET_MEMBERS_LIST: true,
  });
  expect(idOf(read().assignToValue)).toBe(store.getState().auth.userDetails.userId);
  openLikelyPurchaseDatePicker();
  answer(day(-1));
  expect([toasts.length, read().likelyPurchaseDate]).toEqual([1, null]);
  answer(day(5));
  expect(formatDateTimeTimezone(read().nextFollowUpDateAndTime ?? undefined)).toBe(day(5));
  await until(() => !!read().leadStatusValue);
  expect(read().leadStatusValue?.text).toBe('Hot');
});

test.each([
  [true, 'rangga.aditama', 1],
  [false, 'rangga.aditama', 0],
  [true, 'manager', 0],
])(
  'if a customer buys today (lock switched on: %j), the next follow-up of %s is proposed in %s days',
  async (ENQUIRY_FOLLOWUP_DUE_DISABLER, userName, days) => {
    const form = await openForm({ ENQUIRY_FOLLOWUP_DUE_DISABLER }, userName);
    const shownDay = () => dayOf(form.read().nextFollowUpDateAndTime);
    // The usual proposal would be too late. Today was the only choice until there was a purchase date.
    for (const planned of [form.read().nextFollowUpDateAndTime, new Date()]) {
      form.sections.followupInformation.write({
        nextFollowUpDateAndTime: planned,
        likelyPurchaseDate: null,
      });
      form.onLikelyPurchaseDateConfirm(day());
      expect(shownDay()).toBe(day(days));
    }
    // A draft that is continued on the purchase date gets the same proposal, but the user's own choice stays.
    form.prefill({ likely_purchase_date: day(), email_reminder_date: moment(0, '00:00') });
    form.onFollowupShown();
    expect(shownDay()).toBe(day(days));
    form.onFollowupInformationChange('NEXT_FOLLOW_UP_DATE_AND_TIME', new Date());
    form.onFollowupShown();
    expect(shownDay()).toBe(day());

    form.openNextFollowupDatePicker();
    answer(day(days));
    expect(toasts).toEqual([]);
    form.openNextFollowupDatePicker();
    answer(day(days + 1));
    expect(toasts).toEqual(['error: addFollowUps.errors.nextFollowupDateGreater']);
  },
);

const past = 'error: addFollowUps.errors.likelyPurchaseDate';

test.each([
  // days until the purchase and the next follow-up of the draft, days until the follow-up that is shown, messages
  [20, 5, 5, []],
  [20, 0, 0, []],
  [20, -1, 10, []],
  [3, -1, 3, []],
  [-1, -1, 10, [past, past]],
])(
  'a draft for a purchase in %s days, with a follow-up in %s days, opens with a follow-up in %s days',
  async (purchase, followup, shown, messages) => {
    const { prefill, onFollowupShown, validate, read } = await openForm();
    prefill({ likely_purchase_date: day(purchase), email_reminder_date: moment(followup, '00:00') });
    onFollowupShown();
    expect(dayOf(read().nextFollowUpDateAndTime)).toBe(day(shown));
    expect(validate()).toBe(false);
    // The other fields are empty, so an accepted date leads to the next error.
    expect(toasts.filter(text => text === past)).toEqual(messages);
  },
);

test('the follow-up step refuses days that have passed, but `validateFollowupInformation` accepts them', async () => {
  const { sections, validate, read } = await openForm();
  sections.followupInformation.write({
    ...{ likelyPurchaseDate: day(-1), nextFollowUpDateAndTime: day(-1), leadStatusValue: chosen('1') },
    ...{ currentFollowupModeValue: visit, nextFollowupModeValue: visit, nextFollowupStageValue: chosen('1') },
  });
  expect([validateFollowupInformation(read()), validate()]).toEqual([true, false]);
});

test('reloading the drop-down lists of the follow-up step also reloads the enquiry’s status', async () => {
  const { onLikelyPurchaseDateConfirm, lists, read, backend } = await openForm();
  backend.faults.add({ path: '/zep-enquiry/v1/leads/get-status-by-date', status: 500 });
  onLikelyPurchaseDateConfirm(day(50));
  await until(() => !!lists.read().failure);
  expect(read().leadStatusValue).toBeNull();
  void lists.reload();
  await until(() => !!read().leadStatusValue);
  expect(read().leadStatusValue?.text).toBe('Warm');
});

test('choosing another way of contact unticks the test-drive check box', async () => {
  const { onFollowupInformationChange, onPlannedDriveChange, plannedDrive, read } = await openForm(boxes);
  onFollowupInformationChange('CURRENT_FOLLOWUP_MODE_VALUE', visit);
  onFollowupInformationChange('TEST_DRIVE_CHECKBOX', true);
  expect(idOf(read().currentFollowupStageValue)).toBe(Config.TEST_DRIVE_ID);
  expect(read().testDrivePreferenceList).toHaveLength(1);
  onFollowupInformationChange('CURRENT_FOLLOWUP_MODE_VALUE', visit);
  expect(read()).toMatchObject({
    testDriveCheckbox: false,
    testDrivePreferenceList: [],
    currentFollowupStageValue: null,
  });

  onFollowupInformationChange('NEXT_FOLLOWUP_MODE_VALUE', visit);
  onFollowupInformationChange('NEXT_FOLLOWUP_TEST_DRIVE_CHECKBOX', true);
  expect(idOf(read().nextFollowupStageValue)).toBe(Config.TEST_DRIVE_ID);
  onPlannedDriveChange.MODEL_VALUE(chosen('ARN'));
  onFollowupInformationChange('NEXT_FOLLOWUP_MODE_VALUE', chosen(Config.CALL_ID));
  expect(read().nextFollowupStageValue).toBeNull();
  expect(plannedDrive.getState().modelValue).toBeNull();
});

test('a rescheduled test drive keeps its vehicle only if the vehicle is available at the new time', async () => {
  const form = await openForm({ ...boxes, PREVENT_DOUBLE_BOOKING: true });
  const { onFollowupInformationChange, onPlannedDriveChange, plannedDrive, lists } = form;
  const moveTo = (time: string) => onFollowupInformationChange('NEXT_FOLLOW_UP_DATE_AND_TIME', time);
  const isAlerted = () => store.getState().app.vehicleAvailabilityAlertVisible;
  const vehicle = () => idOf(plannedDrive.getState().testDriveVehicleValue);
  moveTo(`${day(7)}T10:00`);
  onFollowupInformationChange('NEXT_FOLLOWUP_MODE_VALUE', visit);
  onFollowupInformationChange('NEXT_FOLLOWUP_TEST_DRIVE_CHECKBOX', true);
  onPlannedDriveChange.MODEL_VALUE(chosen('ARN'));
  await lists.requireData();
  const [item] = plannedDrive.getState().testDriveVehicleList ?? [];
  if (!item) throw new Error('The outlet has no vehicle');
  await onPlannedDriveChange.TEST_DRIVE_VEHICLE_VALUE({ selectedList: [item], text: item.value });

  // Reschedule the follow-up several times in quick succession. Only the final appointment counts: the vehicle is
  // available at 10:00, but not at 12:10.
  moveTo(`${day(8)}T12:10`);
  form.onLikelyPurchaseDateConfirm(day(7));
  moveTo(`${day(7)}T10:00`);
  expect(vehicle()).toBeUndefined();
  await until(() => !!vehicle());
  expect(vehicle()).toBe(item._id);

  store.dispatch(setVehicleAvailabilityAlertVisible(false));
  moveTo(`${day(7)}T12:10`);
  await until(isAlerted);
  await until(() => !plannedDrive.getState().testDriveVehicleValue);
  expect(plannedDrive.getState()).toMatchObject({ modelValue: chosen('ARN'), variantValue: null });
});

test('opening a draft restores all values of the follow-up step', async () => {
  const form = await openForm(boxes);
  const { onFollowupInformationChange: change, payload, read } = form;
  form.onLikelyPurchaseDateConfirm(day(20));
  change('NEXT_FOLLOW_UP_DATE_AND_TIME', new Date(`${day(3)}T10:30`));
  change('CURRENT_FOLLOWUP_MODE_VALUE', selectFromTheList(read().currentFollowupModeList, idOf(visit)));
  change('TEST_DRIVE_CHECKBOX', true);
  change('UPDATE_PREFERENCE', { index: 0, fields: { modelValue: chosen('ARN'), distance: '12' } });
  change('NEXT_FOLLOWUP_MODE_VALUE', selectFromTheList(read().nextFollowupModeList, idOf(visit)));
  change('NEXT_FOLLOWUP_TEST_DRIVE_CHECKBOX', true);
  await form.onPlannedDriveChange.MODEL_VALUE(chosen('ARN'));
  const [vehicle] = form.plannedDrive.getState().testDriveVehicleList ?? [];
  await form.onPlannedDriveChange.TEST_DRIVE_VEHICLE_VALUE({ selectedList: vehicle ? [vehicle] : [] });
  change('COMMENT', 'Calls back');
  await until(() => !!read().leadStatusValue);
  const draft = payload();

  const resumed = await openForm(boxes);
  resumed.prefill(draft);
  await until(() => !!resumed.read().leadStatusValue);
  expect(resumed.payload()).toEqual(draft);

  // The step keeps the draft's values even if its lists haven't loaded.
  const listless = createEnquirySections({});
  const { step } = createFollowupStep(listless);
  step.prefill(draft);
  await until(() => !!listless.followupInformation.read().leadStatusValue);
  expect(step.payload()).toEqual(draft);
});

test('if the device is offline, the follow-up step requires neither a status nor the outlet’s own vehicle', async () => {
  const { onFollowupInformationChange: change, validate } = await openForm(boxes);
  change('LIKELY_PURCHASE_DATE', day(3));
  change('CURRENT_FOLLOWUP_MODE_VALUE', visit);
  change('TEST_DRIVE_CHECKBOX', true);
  const fields = { modelValue: chosen('ARN'), distance: '12', duration: '30' };
  change('UPDATE_PREFERENCE', { index: 0, fields });
  change('NEXT_FOLLOWUP_MODE_VALUE', visit);
  change('NEXT_FOLLOWUP_STAGE_VALUE', visit);
  expect(validate()).toBe(false);
  store.dispatch(setIsInternetAvailable(false));
  expect(validate()).toBe(true);
});

test('a prepared quotation is sent to the customer’s corrected contact, but keeps any other recipient', async () => {
  const { sections, onFollowupInformationChange, prefill, read } = await openForm();
  const { write } = sections.personalInformation;
  write({ email: 'ratih@gmial.com ', mobileNumber: '081234567000' });
  const partner = { email: 'partner@example.com', phone: '081234567999' };
  const prepared = [{ email: 'ratih@gmial.com', phone: '081234567000' }, partner];
  const sent = prepared.map(quotation => {
    onFollowupInformationChange('QUOTATION_DETAILS', { ...quotation, total: '1' });
    for (const email of ['', 'r', 'ratih@gmail.com ']) write({ email });
    write({ mobileNumber: '081234567001' });
    const { quotationDetails } = read();
    write({ email: 'ratih@gmial.com', mobileNumber: '081234567000' });
    return quotationDetails;
  });
  expect(sent).toEqual([
    { email: 'ratih@gmail.com', phone: '081234567001', total: '1' },
    { ...partner, total: '1' },
  ]);

  // A draft's quotation arrives later than the customer's data, which may already have been corrected.
  write({ email: 'ratih@gmail.com' });
  prefill({ Email: 'ratih@gmial.com', quotationDetails: prepared[0] });
  expect(read().quotationDetails?.email).toBe('ratih@gmail.com');
});

test('a warning appears when a quotation that was to be sent is removed', async () => {
  const { onFollowupInformationChange: change } = await openForm();
  for (const isWanted of [false, true]) {
    change('IS_QUOTATION_TO_BE_SENT', isWanted);
    change('QUOTATION_DETAILS', { total: '1' });
    change('QUOTATION_DETAILS', null);
  }
  expect(toasts).toEqual([
    `warning: ${t('createEnquiry.followUpInformation.errors.quotationSettingWarning')}`,
  ]);
});

test('without check boxes for test drives, the vehicle of a completed test drive can’t be replaced', async () => {
  const { sections, read } = await openForm({ TEST_DRIVE_CHECKBOX_FEATURE: false });
  const drive = chosen(Config.TEST_DRIVE_ID);
  sections.followupInformation.write({ nextFollowupStageValue: drive });
  expect(canChoosePlannedVehicle(read())).toBe(true);
  sections.followupInformation.write({ currentFollowupStageValue: drive });
  expect(canChoosePlannedVehicle(read())).toBe(false);
});
