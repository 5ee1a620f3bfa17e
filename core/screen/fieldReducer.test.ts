import { fieldReducer } from './fieldReducer';

type Vehicle = {
  modelValue: string | null;
  variantList: string[] | undefined;
  addressLine1: string;
  companyVAT: string;
  isSold: boolean;
};

const vehicle: Vehicle = {
  modelValue: 'A',
  variantList: ['A1'],
  addressLine1: '',
  companyVAT: '',
  isSold: false,
};

const vehicleReducer = fieldReducer<Vehicle>()({
  MODEL_VALUE(next, value: string | null) {
    next.modelValue = value;
    next.variantList = [];
  },
  SELL(next) {
    next.isSold = true;
  },
});

test('an action without its own handler sets the field of the same name', () => {
  expect(vehicleReducer(vehicle, { type: 'ADDRESS_LINE_1', value: 'Jalan Melati' })).toEqual({
    ...vehicle,
    addressLine1: 'Jalan Melati',
  });
  expect(vehicleReducer(vehicle, { type: 'MODEL_VALUE', value: 'B' })).toEqual({
    ...vehicle,
    modelValue: 'B',
    variantList: [],
  });
  expect(vehicleReducer(vehicle, { type: 'SELL' }).isSold).toBe(true);
  expect(vehicle).toMatchObject({ modelValue: 'A', variantList: ['A1'], isSold: false });
  // @ts-expect-error The type check rejects a misspelt action.
  vehicleReducer(vehicle, { type: 'ADDRES_LINE_1', value: '' });
  // @ts-expect-error The type check rejects an optional field. While it is missing, an action can't set it.
  fieldReducer<{ variantList?: string[] }>();
});

test.each<[type: string, value: unknown, Partial<Vehicle>]>([
  ['COMPANY_VAT', '7', { companyVAT: '7' }],
  [
    'PREDEFINE_DATA',
    { modelValue: 'B', variantList: undefined },
    { modelValue: 'B', variantList: undefined },
  ],
  ['PRE_FILL_DATA', { isSold: true }, { isSold: true }],
  ['PREFILL_DATA', undefined, {}],
  ['NO_SUCH_ACTION', 'B', {}],
])('the action %s with the value %j changes the fields %j', (type, value, changed) => {
  // @ts-expect-error The type check rejects an unknown action.
  const next = vehicleReducer(vehicle, { type, value });
  expect(next).toStrictEqual({ ...vehicle, ...changed });
});
