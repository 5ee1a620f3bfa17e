type Item = { type: string; value: string; exchangeRate?: number };

const list = (...pairs: [type: string, value: string][]): Item[] =>
  pairs.map(([type, value]) => ({ type, value }));

/** Options of drop-downs in forms, by the name of their list. `type` is the option's code. */
export const items: Record<string, Item[]> = {
  employee_gender: list(['M', 'Male'], ['F', 'Female']),
  marital_status: list(['S', 'Single'], ['M', 'Married'], ['D', 'Divorced']),
  employee_id_proof1: list(['KTP', 'National ID (KTP)'], ['PSP', 'Passport']),
  employee_id_proof2: list(['SIM', 'Driving Licence (SIM A)'], ['NPWP', 'Tax ID (NPWP)']),
  vehicle_sales_type: list(['RTL', 'Retail'], ['FLT', 'Fleet'], ['GOV', 'Government']),
  base_currency: [{ type: 'IDR', value: 'Rupiah', exchangeRate: 1 }],
  event_type: list(['1', 'Exhibition'], ['2', 'Test Drive'], ['3', 'Community']),
  event_status: list(['1', 'Active'], ['2', 'Cancelled']),
};

/** Foreign currencies. `exchangeRate` tells how much of the currency one rupiah is worth. */
export const currencies = [
  { code: 'USD', name: 'US Dollar', exchangeRate: 0.0000625 },
  { code: 'SGD', name: 'Singapore Dollar', exchangeRate: 0.00008 },
];

/** Banks and other companies that lend customers the money for a car */
export const financiers = [
  { code: 'BNS', name: 'Bank Nusa Sejahtera' },
  { code: 'BKM', name: 'Bank Karya Mandala' },
  { code: 'AFD', name: 'Adhika Finance' },
  { code: 'LSP', name: 'Lestari Pembiayaan' },
];

const percent = '1';
const amount = '2';

/** Taxes, charges and discounts that outlets can add to a vehicle's price. */
export const priceRows = [
  {
    code: 'PPN',
    name: 'PPN',
    value: 11,
    valueType: percent,
    isTaxCalculationOnCharge: true,
    valueModifiable: false,
    category: 'TAX',
  },
  {
    code: 'PPNBM',
    name: 'PPnBM',
    value: 3,
    valueType: percent,
    isTaxCalculationOnCharge: false,
    valueModifiable: false,
    category: 'TAX',
  },
  {
    code: 'MTR',
    name: 'Stamp Duty',
    value: 10_000,
    valueType: amount,
    isTaxCalculationOnCharge: true,
    valueModifiable: false,
    category: 'TAX',
  },
  {
    code: 'BBN',
    name: 'BBN-KB',
    value: 18_500_000,
    valueType: amount,
    isTaxCalculationOnCharge: false,
    valueModifiable: false,
    category: 'CHARGE',
  },
  {
    code: 'ADM',
    name: 'Administration Fee',
    value: 750_000,
    valueType: amount,
    isTaxCalculationOnCharge: true,
    valueModifiable: true,
    category: 'CHARGE',
  },
  {
    code: 'ASR',
    name: 'Insurance, First Year',
    value: 2.1,
    valueType: percent,
    isTaxCalculationOnCharge: true,
    valueModifiable: true,
    category: 'CHARGE',
  },
  {
    code: 'PROMO',
    name: 'Offer of the Month',
    value: 5_000_000,
    valueType: amount,
    isTaxCalculationOnCharge: true,
    valueModifiable: true,
    category: 'DISCOUNT',
    definedBy: 'TVQ',
  },
  {
    code: 'SETIA',
    name: 'Loyal Customer',
    value: 1.5,
    valueType: percent,
    isTaxCalculationOnCharge: false,
    valueModifiable: true,
    category: 'DISCOUNT',
  },
  // Two offers with the same code: one from the distributor (TVQ), and one from the dealer (NSR).
  ...[
    { value: 3_000_000, definedBy: 'TVQ' },
    { value: 1_500_000, definedBy: 'NSR' },
  ].map(offer => ({
    ...offer,
    code: 'PAMERAN',
    name: `Exhibition Offer (${offer.definedBy})`,
    valueType: amount,
    isTaxCalculationOnCharge: false,
    valueModifiable: false,
    category: 'DISCOUNT',
  })),
];
