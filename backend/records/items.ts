type Item = { type: string; value: string; exchangeRate?: number };

const list = (...pairs: [type: string, value: string][]): Item[] =>
  pairs.map(([type, value]) => ({ type, value }));

/** The small code lists of the common masters, by category. */
export const items: Record<string, Item[]> = {
  employee_gender: list(['M', 'Laki-laki'], ['F', 'Perempuan']),
  marital_status: list(['S', 'Belum Menikah'], ['M', 'Menikah'], ['D', 'Cerai']),
  employee_id_proof1: list(['KTP', 'KTP'], ['PSP', 'Paspor']),
  employee_id_proof2: list(['SIM', 'SIM A'], ['NPWP', 'NPWP']),
  vehicle_sales_type: list(['RTL', 'Retail'], ['FLT', 'Fleet'], ['GOV', 'Pemerintah']),
  base_currency: [{ type: 'IDR', value: 'Rupiah', exchangeRate: 1 }],
  event_type: list(['1', 'Pameran'], ['2', 'Uji Kendara'], ['3', 'Komunitas']),
  event_status: list(['1', 'Active'], ['2', 'Cancelled']),
};

export const currencies = [
  { code: 'USD', name: 'Dolar AS', exchangeRate: 16250 },
  { code: 'SGD', name: 'Dolar Singapura', exchangeRate: 12600 },
];

/** Companies that finance a purchase. */
export const financiers = [
  { code: 'BNS', name: 'Bank Nusa Sejahtera' },
  { code: 'BKM', name: 'Bank Karya Mandala' },
  { code: 'AFD', name: 'Adhika Finance' },
  { code: 'LSP', name: 'Lestari Pembiayaan' },
];

const percent = '1';
const amount = '2';

/** Taxes, charges and discounts that the outlets add to a vehicle's price. */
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
    name: 'Biaya Administrasi',
    value: 750_000,
    valueType: amount,
    isTaxCalculationOnCharge: true,
    valueModifiable: true,
    category: 'CHARGE',
  },
  {
    code: 'PROMO',
    name: 'Promo Bulan Ini',
    value: 5_000_000,
    valueType: amount,
    isTaxCalculationOnCharge: true,
    valueModifiable: true,
    category: 'DISCOUNT',
    definedBy: 'TVQ',
  },
  {
    code: 'SETIA',
    name: 'Pelanggan Setia',
    value: 1.5,
    valueType: percent,
    isTaxCalculationOnCharge: false,
    valueModifiable: true,
    category: 'DISCOUNT',
  },
];
