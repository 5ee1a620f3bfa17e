import { chosen } from '@/backend/chosen';
import { type FlagValues } from '@/backend/records/flags';
import { signInApp } from '@/backend/signedInApp';
import { toasts } from '@/backend/toasts';
import { PREBOOKING_CONFIG_FIELDS } from '@/core/settings/switchKeys';
import { type VehicleStockDetails } from '@/core/store/app';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { createPrebookingWizard } from '@/features/prebookings/wizard/createPrebookingWizard';
import { resolveEntry } from '@/features/prebookings/wizard/entry';
import { vinFieldCount } from './vehicleRules';

jest.mock('expo-router', () => ({}));

const shown = Object.fromEntries(
  Object.values(PREBOOKING_CONFIG_FIELDS).map(field => [`PREBOOKING_${field}`, true]),
);
const required = ['VARIANT', 'COLOR', 'SALES_TYPE', 'BASE_PRICE'].map(
  field => `PREBOOKING_${field}_MANDATORY`,
);
const flags: FlagValues = { ...shown, ...Object.fromEntries(required.map(flag => [flag, true])) };

type Opening = {
  from: string;
  isEdit?: string;
  record?: Partial<StoredPrebooking>;
  unit?: VehicleStockDetails;
  flags?: FlagValues;
};

async function open({ from, isEdit, record, unit, flags: own }: Opening) {
  const backend = await signInApp('sales', { ...flags, ...own });
  const wizard = createPrebookingWizard(resolveEntry({ id: 'lead5', from, isEdit }, unit ?? null), way =>
    way(),
  );
  const lead = backend.records.leads.find(({ _id }) => _id === 'lead5');
  if (!lead) throw new Error('The sample lacks the lead');
  Object.assign(lead, { model_code: 'ARN', model: 'Aruna', variant_code: 'ARN12M', variant: '1.2 MT' });
  Object.assign(lead, { color_code: 'HTM', color: 'Midnight Black' });
  const source = { lead, record: record ? { _id: 'prebooking1', ...record } : null };
  wizard.progress.change({ source });
  const { 3: vehicle, 5: pricing } = wizard.forms;
  await Promise.all([vehicle.lists?.load(), vehicle.prefill(source)]);
  const settled = vehicle.settle ?? (() => Promise.resolve(true));
  await settled();
  return { ...wizard, vehicle, pricing, settled, source, backend, read: wizard.vehicleDetails.read };
}

const stored = {
  model_code: 'ARN',
  model: 'Aruna',
  variant_code: 'ARN12M',
  variant: '1.2 MT',
  color_code: 'PTM',
  color: 'Pearl White',
  factory_order: false,
  snp_order_number: 'SNP-GONE',
  vin_number_data: ['VIN-1', 'VIN-2'],
  vehicle_sale_type_id: 'RTL',
  vehicle_sale_type: 'Retail',
  want_to_exchange: 1,
  manufacturer_code: 'VLM',
  manufacturer: 'Velmora',
  old_model_code: 'VLMSTR',
  old_model: 'Strada Kecil',
  old_variant_code: 'VLMSTR1',
  old_variant: '1.3',
  old_make_year: '2019',
  with_car_reservation: 0,
  scrapping_program: 1,
  scrap_own_car: 0,
} satisfies Partial<StoredPrebooking>;

const noFile = () => undefined;

test('if a pre-booking has no car from the stock, reopening it preselects the vehicle’s colour', async () => {
  const record = { ...stored, color_code: 'HTM', snp_order_number: '', vin_number_data: [] };
  const { read } = await open({ from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true', record });
  expect(read()).toMatchObject({ stockColorValue: { colorCode: 'HTM' }, isSnpModelVisible: false });
  expect(read().snpVinNumberList).not.toEqual([]);
});

test('a hidden reservation number isn’t required in the vehicle step', async () => {
  const { vehicle } = await open({
    from: 'UPDATE_PREBOOKING_FROM_PREBOOKING',
    isEdit: 'true',
    record: { ...stored, base_price: '189900000', with_car_reservation: 1, snp_order_number: '' },
    flags: {
      PREBOOKING_STOCK_DETAILS: false,
      PREBOOKING_WITH_CAR_RESERVATION_TOGGLE: false,
      PREBOOKING_SNP_ORDER_NUMBER_MANDATORY: true,
    },
  });
  expect(vehicle.validate()).toBe(true);
});

test('an unchanged vehicle is sent back as it was stored, even if the car is no longer in stock', async () => {
  const record = { ...stored, base_price: '189900000' };
  const form = await open({ from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true', record });
  const { vehicle, read, customerInformation } = form;
  expect(vehicle.payload(noFile)).toMatchObject(record);
  customerInformation.change({ type: 'CUSTOMER_TYPE_VALUE', value: chosen('1') });
  expect(vehicle.validate()).toBe(true);
  expect(read().exchangeVariantList?.map(({ _id }) => _id)).toContain('VLMSTR2');
});

test.each([
  ['is shown', true],
  ['is hidden', false],
])(
  'if the stock %s, a newly chosen vehicle isn’t sent with the VIN, SNP or price of the former one',
  async (_, isSeen) => {
    const price = { base_price: '1', totalPrice: 1, totalPriceWithoutTax: 1, taxes: [] };
    const record = { ...stored, ...price, with_car_reservation: 1 as const };
    const way = { from: 'UPDATE_PREBOOKING_FROM_PREBOOKING', isEdit: 'true', record };
    const form = await open({
      ...way,
      flags: { PREBOOKING_STOCK_DETAILS: isSeen, PREBOOKING_STEP_CONFIG: [1, 3, 8] },
    });
    // A customer who is no longer a company buys only one vehicle.
    form.customerInformation.change({ type: 'CUSTOMER_TYPE_VALUE', value: chosen('1') });
    const unit = { snp_order_number: 'SNP-GONE', vin_number_data: ['VIN-1'] };
    expect(form.vehicle.payload(noFile)).toMatchObject(unit);

    form.onVehicleDetailsChange('COLOR_VALUE', chosen('MRD'));
    expect(form.pricingDetails.read().basePrice).toBe(0);
    await form.settled();
    expect(form.vehicle.payload(noFile)).toMatchObject({
      color_code: 'MRD',
      base_price: '192400000',
      factory_order: false,
      snp_order_number: '',
      vin_number_data: [],
      totalPriceWithoutTax: expect.any(Number),
      taxes: expect.any(Array),
    });
  },
);

const factoryOrder = { factory_order: true, vin_number_data: [] };

test.each<[string, boolean, Partial<StoredPrebooking>, string]>([
  ['its number is removed if there is no car', true, { vin_number_data: [] }, ''],
  ['its number is removed if there is no car and the stock is hidden', false, { vin_number_data: [] }, ''],
  ['the SNP of a car from the stock stays', true, {}, 'SNP-GONE'],
  ['the SNP of a car from the stock stays, even if the stock is hidden', false, {}, 'SNP-GONE'],
  ['the SNP of a factory order stays', true, factoryOrder, 'SNP-GONE'],
  ['the SNP of a factory order stays, even if the stock is hidden', false, factoryOrder, 'SNP-GONE'],
])('when a reservation is removed, %s', async (_, isStockSeen, unit, snp) => {
  const form = await open({
    from: 'UPDATE_PREBOOKING_FROM_PREBOOKING',
    isEdit: 'true',
    record: { ...stored, with_car_reservation: 1, ...unit },
    flags: { PREBOOKING_STOCK_DETAILS: isStockSeen },
  });
  expect(form.vehicle.payload(noFile)).toMatchObject({ snp_order_number: 'SNP-GONE' });
  form.onVehicleDetailsChange('WITH_CAR_RESERVATION', false);
  expect(form.vehicle.payload(noFile)).toMatchObject({ with_car_reservation: 0, snp_order_number: snp });
});

test('a vehicle from the stock gets the price of the sales type that was chosen last', async () => {
  const form = await open({ from: 'CREATE_PREBOOKING_FROM_ENQUIRY' });
  const { onVehicleDetailsChange: onChange, vehicle, read, backend } = form;
  const faultSaid = () => (vehicle.validate() ? 'none' : toasts.at(-1)?.split('.').at(-1));
  expect(faultSaid()).toBe('selectColor');
  const units = [
    { snp: 'A', vin: 'A1' },
    { snp: 'A', vin: 'A2' },
  ];
  const [variant] = read().availabilityList ?? [];
  const [color] = variant?.colors ?? [];
  if (!variant || !color) throw new Error('The sample has no such vehicle in stock');
  onChange('STOCK_COLOR_VALUE', { ...variant, ...color });
  onChange('SNP_VIN_NUMBER_LIST', units);
  expect(faultSaid()).toBe('selectSNP');
  onChange('SNP_VALUE', { snp: 'A', vin: 'A1' });
  expect(faultSaid()).toBe('enterSalesType');

  const prices = '/masters/sellingPrices';
  backend.faults.add({ path: prices, status: 500, message: 'No prices now', times: 2 });
  onChange('SALES_TYPE_VALUE', chosen('RTL'));
  expect(await form.settled()).toBe(false);
  expect(toasts.at(-1)).toBe('error: No prices now');
  expect(await form.settled()).toBe(true);
  expect(faultSaid()).toBe('none');

  backend.faults.add({ path: prices, delay: 80 });
  onChange('SALES_TYPE_VALUE', chosen('FLT'));
  onChange('SALES_TYPE_VALUE', chosen('RTL'));
  await form.settled();
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(vehicle.payload(noFile)).toMatchObject({ base_price: '189900000', vin_number_data: ['A1'] });
});

test('a car that was picked in the stock lookup replaces the vehicle that the customer preferred', async () => {
  const unit: VehicleStockDetails = {
    type: 'PREBOOKING',
    modelCode: 'CKR',
    modelName: 'Cakra',
    variantCode: 'CKR15C',
    variantName: '1.5 Madya CVT',
    colorCode: 'PRK',
    colorName: 'Moonlight Silver',
    snp: 'A',
    vin: 'A1',
    vehicleStock: [{ snp: 'A', vin: 'A1' }],
  };
  const { vehicle, read } = await open({ from: 'CREATE_PREBOOKING_FROM_STOCK', unit });
  expect(read().modelList.map(({ _id }) => _id)[0]).toBe('CKR');
  expect(vehicle.payload(noFile)).toMatchObject({
    model_code: 'CKR',
    color_code: 'PRK',
    snp_order_number: 'A',
    vin_number_data: ['A1'],
  });
});

test.each([
  ['has one VIN field if the form hides the quantity', false, 1, true],
  ['can’t be sent while the quantity is empty', true, 0, false],
])('a company’s factory order %s', async (_, PREBOOKING_QUANTITY, vinFields, isValid) => {
  const wizard = await open({ from: 'CREATE_BOOKING_FROM_ENQUIRY', flags: { PREBOOKING_QUANTITY } });
  wizard.customerInformation.write({ customerTypeValue: chosen('2', 'Corporate'), quantity: '' });
  wizard.onVehicleDetailsChange('SALES_TYPE_VALUE', chosen('RTL', 'Retail'));
  wizard.onVehicleDetailsChange('FACTORY_ORDER', true);
  wizard.onVehicleDetailsChange('CUSTOM_SNP', 'SNP1');
  wizard.onVehicleDetailsChange('CUSTOM_VIN_LIST_UPDATE', { index: 0, value: 'VIN1' });
  await wizard.settled();
  expect(vinFieldCount(wizard.customerInformation.read())).toBe(vinFields);
  expect(wizard.vehicle.validate()).toBe(isValid);
});
