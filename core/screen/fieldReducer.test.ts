import { fieldReducer } from './fieldReducer';

type Vehicle = { modelValue: string | null; variantList: string[]; addressLine1: string; isSold: boolean };

const vehicleReducer = fieldReducer<Vehicle>()({
  MODEL_VALUE(next, value: string | null) {
    next.modelValue = value;
    next.variantList = [];
  },
  SELL(next) {
    next.isSold = true;
  },
});

test('an action sets the field that it names, or has the effect told for it; the record itself stays', () => {
  const vehicle: Vehicle = { modelValue: 'A', variantList: ['A1'], addressLine1: '', isSold: false };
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
  // @ts-expect-error A misspelt action is an error before it runs.
  vehicleReducer(vehicle, { type: 'ADDRES_LINE_1', value: '' });
});
