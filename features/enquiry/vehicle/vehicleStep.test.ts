import { chosen } from '@/backend/chosen';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { until } from '@/backend/until';
import { Config } from '@/core/settings/config';
import { type OptionItem } from '@/core/values/selection';
import { createEnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { createVehicleStep } from './vehicleStep';

const ids = (list: OptionItem[] | undefined) => list?.map(({ _id }) => _id);

async function openForm({ lacksMakers = false } = {}) {
  const backend = await signInApp('manager', { ENQUIRY_EXCAHNGE_INFORMATION: true });
  if (lacksMakers) backend.faults.add({ path: '/masters/manufacturers', status: 500 });
  const sections = createEnquirySections({});
  const { step, actions } = createVehicleStep(sections);
  await step.lists.load();
  return { ...step, ...actions, read: sections.vehicleInformation.read, backend };
}

test('choosing another vehicle model clears the variant and the colour', async () => {
  const { read, onVehiclePreferenceChange, onVehicleInformationChange, backend } = await openForm();
  const row = (index: number) => read().vehiclePreference[index];
  onVehicleInformationChange('ADD_VEHICLE_PREFERENCE');
  onVehiclePreferenceChange('MODEL_VALUE', chosen('ARN'), 1);
  await until(() => !!row(1)?.variantList);
  onVehiclePreferenceChange('VARIANT_VALUE', chosen('ARN12M'), 1);
  await until(() => !!row(1)?.colorList);

  backend.faults.add({ path: '/masters/manufacturers/KRV/models/CKR/variants', delay: 60 });
  onVehiclePreferenceChange('MODEL_VALUE', chosen('CKR'), 1);
  expect(row(1)).toMatchObject({ modelValue: chosen('CKR'), variantValue: null, colorValue: null });
  expect(row(1)).toMatchObject({ variantList: undefined, colorList: [] });
  onVehiclePreferenceChange('MODEL_VALUE', chosen('BYU'), 1);
  // Delete the first vehicle, so that the second one moves up while the list of its variants is loading.
  onVehicleInformationChange('DELETE_VEHICLE_PREFERENCE', 0);
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(ids(row(0)?.variantList)).toEqual(['BYU15M', 'BYU15C', 'BYU15P']);
});

test('reloading the drop-down lists of the vehicle step loads the missing variants of the chosen model', async () => {
  const { read, onVehiclePreferenceChange, lists, backend } = await openForm();
  const variantsOf = (model: string) => `/masters/manufacturers/KRV/models/${model}/variants`;
  for (const model of ['CKR', 'ARN']) backend.faults.add({ path: variantsOf(model), status: 500 });
  for (const model of ['CKR', 'ARN']) {
    onVehiclePreferenceChange('MODEL_VALUE', chosen(model), 0);
    await until(() => !lists.read().isLoading);
  }
  backend.faults.add({ path: variantsOf('CKR'), status: 500 });
  await lists.reload();
  expect(ids(read().vehiclePreference[0]?.variantList)).toContain('ARN12M');
  expect(lists.read().failure).toBeUndefined();
});

test('choosing a buy-back selects our own make for the customer’s old vehicle', async () => {
  const { read, onVehicleInformationChange } = await openForm();
  onVehicleInformationChange('BUYER_TYPE_VALUE', chosen(Config.BUYER_TYPE_BUYBACK_ID));
  await until(() => !!read().exchangeModelList);
  expect(read().firstTimeKarvonBuyerValue?.selectedList[0]?._id).toBe('1');
  expect(read().exchangeManufactureValue?.selectedList[0]?._id).toBe(Config.KARVON_MANUFACTURE_ID);
  expect(ids(read().exchangeModelList)).toContain('ARN');

  onVehicleInformationChange('BUYER_TYPE_VALUE', chosen(Config.BUYER_TYPE_EXCHANGE_ID));
  expect(read()).toMatchObject({ exchangeManufactureValue: null, exchangeModelList: [] });
  const other = read().exchangeManufactureList?.find(({ _id }) => _id !== Config.KARVON_MANUFACTURE_ID);
  onVehicleInformationChange('EXCHANGE_MANUFACTURE_VALUE', chosen(other?._id ?? ''));
  await until(() => !!read().exchangeModelList);
  onVehicleInformationChange('EXCHANGE_MODEL_VALUE', chosen(read().exchangeModelList?.[0]?._id ?? ''));
  await until(() => !!read().exchangeVariantList);
  expect(read().exchangeVariantList?.length).toBeGreaterThan(0);
});

test('choosing a buy-back selects our own make for the old vehicle, even if the list of makes loads late', async () => {
  const { read, onVehicleInformationChange, lists } = await openForm({ lacksMakers: true });
  onVehicleInformationChange('BUYER_TYPE_VALUE', chosen(Config.BUYER_TYPE_BUYBACK_ID));
  await lists.reload();
  await until(() => !!read().exchangeModelList?.length);
  expect(read().exchangeManufactureValue?.selectedList[0]?._id).toBe(Config.KARVON_MANUFACTURE_ID);
});

test('the vehicle step shows the validation error of the first empty field', async () => {
  const { validate, onVehicleInformationChange, onVehiclePreferenceChange } = await openForm();
  const fault = () => (validate() ? 'none' : toasts.at(-1)?.split('.').at(-1));
  expect(fault()).toBe('selectMode');
  onVehiclePreferenceChange('MODEL_VALUE', chosen('ARN'), 0);
  expect(fault()).toBe('buyerExchange');
  onVehicleInformationChange('BUYER_TYPE_VALUE', chosen(Config.BUYER_TYPE_EXCHANGE_ID));
  expect(fault()).toBe('selectManufacture');
  onVehicleInformationChange('EXCHANGE_MANUFACTURE_VALUE', chosen(Config.MANUFACTURE_OTHERS_ID));
  onVehicleInformationChange('EXCHANGE_MANUFACTURE_OTHERS', '  ');
  expect(fault()).toBe('manufactureOthers');
  onVehicleInformationChange('EXCHANGE_MANUFACTURE_OTHERS', 'Zenda');
  expect(fault()).toBe('modelOthers');
  onVehicleInformationChange('EXCHANGE_MODEL_OTHERS', 'Zenda 5');
  expect(fault()).toBe('none');
});
