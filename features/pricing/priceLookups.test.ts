import { type TaxChargeDiscountItem } from '@/services/masters/prices';
import { answer, configure, sent } from '@/services/testing/cannedAnswers';
import { lookUpBasePrice, lookUpPredefinedRows } from './priceLookups';

const vehicle = { salesType: 'R&D', model: 'ARN', variant: 'ARN12M', color: 'PTM' };

const master = (_id: string, definedBy?: string): TaxChargeDiscountItem => ({
  _id,
  value: _id,
  definedBy,
  actual_value: 5,
});
const masters = {
  taxList: [master('VAT')],
  chargesList: [],
  discountList: [master('OFF-R-MAKER', 'MAKER'), master('OFF-R-DEALER', 'DEALER'), master('OFF')],
};

beforeEach(() => configure());

test("the base price isn't requested while the vehicle's colour is missing", async () => {
  answer(() => ({ body: { data: [{ sellingPriceDetails: [{ price1: 189_900_000 }] }] } }));
  expect(await lookUpBasePrice({ ...vehicle, color: undefined })).toEqual({ error: false, data: 0 });
  expect(sent).toEqual([]);
  expect(await lookUpBasePrice(vehicle)).toMatchObject({ error: false, data: 189_900_000 });
  expect(sent[0]?.path).toContain(
    '?salesType=R%26D&modelCode=ARN&variantCode=ARN12M&colorCode=PTM&startDate=',
  );
});

test('a predefined discount is found by its code, whether the manufacturer or the dealer has defined it', async () => {
  answer(() => ({ body: { data: [{ taxCode: ['VAT', 'GONE'], vehicleDiscountCode: ['OFF-R', 'OFF'] }] } }));
  const { data } = await lookUpPredefinedRows(vehicle, masters);
  expect(data).toMatchObject({
    appliedTaxes: [{ _id: 'VAT', actual_value: 5 }],
    appliedCharges: [],
    appliedDiscounts: [
      { _id: 'OFF-R-MAKER', dropdown_value: { selectedList: [{}, { _id: 'OFF-R-DEALER' }] } },
      { _id: 'OFF' },
    ],
  });
});

test.each([
  ['an empty list', { body: { data: [] } }, { error: false }],
  ['null', { body: { data: null } }, { error: false }],
  ['an empty object', { body: {} }, { error: false }],
  ['not found', { status: 404, body: { message: 'No mapping' } }, { error: false }],
  ['an error', { status: 500, body: { message: 'Closed' } }, { error: true, message: 'Closed' }],
  ['an HTML page', { body: '<html></html>' }, { error: true }],
])(
  'the lookup of predefined taxes reports an error only if the service fails (response: %s)',
  async (_case, reply, result) => {
    answer(() => reply);
    expect(await lookUpPredefinedRows(vehicle, masters)).toMatchObject(result);
  },
);
