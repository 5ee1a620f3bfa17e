import { type Catalogue, colorsOf, ownMaker, priceOf } from '@/backend/records/catalogue';
import { countryPriceFormatter, exactSum, priceFromText, toTwoDecimals } from '@/core/values/numbers';
import { asPrebookingFields, type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type Random, type FieldGroups } from '@/widgets/form/testing/walk';

const price = [
  'base_price',
  'taxes',
  'charges',
  'discounts',
  'totalPrice',
  'totalPriceWithoutTax',
  'roadTax',
];
/**
 * The fields for the vehicle and its price. They are always replaced together, because a price is valid for only one
 * vehicle.
 */
const sold = [
  ...['model_code', 'model', 'variant_code', 'variant', 'color_code', 'color'],
  ...['vehicle_sale_type_id', 'vehicle_sale_type', 'currency_id', 'currency_name', ...price],
  ...['factory_order', 'with_car_reservation', 'snp_order_number', 'vin_number_data'],
];

/**
 * Groups the fields that forms fill in. Fields that only make sense together, such as those of an address, are in the
 * same group. If the record has no price yet, its price fields are left out, because any save may add a price.
 */
export function fieldGroupsOf(record: object): FieldGroups {
  const { address = [], isSameAsBillingAddress, ...fields } = asPrebookingFields(record) ?? {};
  const isOpen = !Number(fields.base_price);
  const held = Object.entries(fields).filter(([name]) => !(isOpen && price.includes(name)));
  return {
    ...Object.fromEntries(held.filter(([name]) => !sold.includes(name))),
    billing: address[0],
    delivery: isSameAsBillingAddress ? 'same' : address[1],
    sold: Object.fromEntries(held.filter(([name]) => sold.includes(name))),
  };
}

/** Replaces the sold vehicle. Nothing of the previous one stays. */
export function sell(record: object, vehicle: PrebookingFields) {
  for (const name of sold) Reflect.deleteProperty(record, name);
  Object.assign(record, structuredClone(vehicle));
}

/**
 * Returns a vehicle with its price, its VIN and its SNP. The VIN and the SNP contain the vehicle's codes, so that tests
 * can tell to which vehicle they belong. Only an agreed price has taxes, charges and discounts.
 */
export function sampleVehicle(
  { variants, models }: Catalogue,
  random: Random,
  isAgreed: boolean,
): PrebookingFields {
  const variant = random.pick(variants.filter(({ manufacturerCode }) => manufacturerCode === ownMaker));
  const color = random.pick(variant ? colorsOf(variant).slice(0, 4) : []);
  if (!variant || !color) throw new Error('The sample has no vehicles');
  const [salesType = '', salesTypeName] =
    random.pick([
      ['RTL', 'Retail'],
      ['FLT', 'Fleet'],
    ]) ?? [];
  const basePrice = priceOf(variant, color.code, salesType) ?? 0;
  const charge = 18_500_000;
  const promo = random.upTo(2) * 5_000_000;
  const gone = random.upTo(3) * 10_000_000;
  const tax = (basePrice - promo) * 0.11;
  const totalPriceWithoutTax = basePrice + charge - promo - gone;
  const discount = (id: string, discount_name: string, amount: number) =>
    amount > 0
      ? [{ id, discount_name, discount_value: countryPriceFormatter(amount), actual_value: amount }]
      : [];
  return {
    model_code: variant.modelCode,
    model: models.find(({ code }) => code === variant.modelCode)?.name,
    variant_code: variant.code,
    variant: variant.name,
    color_code: color.code,
    color: color.name,
    vehicle_sale_type_id: salesType,
    vehicle_sale_type: salesTypeName,
    base_price: String(basePrice),
    ...(isAgreed && {
      taxes: [
        {
          ...{ id: 'PPN', taxes_name: 'PPN', taxes_value: countryPriceFormatter(tax) },
          ...{ taxes_percentage: 11, actual_value: 11 },
        },
      ],
      charges: [
        {
          id: 'BBN',
          charges_name: 'BBN-KB',
          charges_value: countryPriceFormatter(charge),
          actual_value: charge,
        },
      ],
      discounts: [
        ...discount('PROMO-TVQ', 'Offer of the Month', promo),
        ...discount('GONE', 'No longer offered', gone),
      ],
      totalPrice: totalPriceWithoutTax + tax,
      totalPriceWithoutTax,
      // Only an invoice stores the road tax. Here, it is left over from an invoice that was cancelled.
      roadTax: toTwoDecimals(tax),
    }),
    factory_order: false,
    with_car_reservation: 0,
    snp_order_number: `SNP ${variant.code} ${color.code}`,
    vin_number_data: [1, 2].map(number => `VIN${number} ${variant.code} ${color.code}`),
  };
}

const vehicleOf = ({ variant_code, color_code }: PrebookingFields) => `${variant_code} ${color_code}`;

/**
 * Returns an error text if the sale has a wrong price. A missing price isn't an error, and an agreed price may differ
 * from the list price as long as the vehicle is the same.
 */
function faultOfPrice(sale: PrebookingFields, before: PrebookingFields, { variants }: Catalogue) {
  const { color_code: color, vehicle_sale_type_id: salesType = '' } = sale;
  const stored = Number(sale.base_price ?? 0);
  const variant = variants.find(({ code }) => code === sale.variant_code);
  const listed = (variant && color && priceOf(variant, color, salesType)) || 0;
  const isAgreed =
    vehicleOf(sale) === vehicleOf(before) &&
    salesType === before.vehicle_sale_type_id &&
    stored === Number(before.base_price);
  return stored > 0 && stored !== listed && !isAgreed && `${vehicleOf(sale)} costs ${listed}, not ${stored}`;
}

function faultsOfTotals({ base_price, taxes, charges, discounts, ...totals }: PrebookingFields) {
  const sum = (amounts: (string | number | undefined)[] = []) =>
    exactSum(...amounts.map(amount => priceFromText(amount ?? 0)));
  const tax = sum(taxes?.map(row => row.taxes_value));
  const withoutTax =
    Number(base_price ?? 0) +
    sum(charges?.map(row => row.charges_value)) -
    sum(discounts?.map(row => row.discount_value));
  const expected = { totalPriceWithoutTax: withoutTax, totalPrice: withoutTax + tax, roadTax: tax };
  return (['totalPriceWithoutTax', 'totalPrice', 'roadTax'] as const).map(name => {
    const total = totals[name] ?? expected[name];
    // Small differences are allowed, because the single amounts are rounded.
    return (
      Math.abs(Number(total) - expected[name]) > 3 &&
      `${name} is ${total}, its rows come to ${expected[name]}`
    );
  });
}

/**
 * Returns an error text if the sale has the VIN or the SNP of another vehicle. Both must contain the codes of their
 * vehicle, or belong to a car in the stock.
 */
function faultOfNumbers(sale: PrebookingFields, { units }: Catalogue) {
  const vehicle = vehicleOf(sale);
  const others = [sale.snp_order_number, ...(sale.vin_number_data ?? [])].filter(number => {
    if (!number || number.endsWith(vehicle)) return false;
    // A draft may contain a car from the stock while its variant or colour isn't chosen, because the user is changing
    // it.
    return !units.some(
      ({ vin, snp, variantCode, colorCode }) =>
        [vin, snp].includes(number) &&
        (sale.variant_code ?? variantCode) === variantCode &&
        (sale.color_code ?? colorCode) === colorCode,
    );
  });
  return others.length > 0 && `${vehicle} has ${others.join()}`;
}

/** Returns the contradictions within a sale. `before` is the sale as it was when the form was opened. */
export const contradictions = (sale: PrebookingFields, before: PrebookingFields, catalogue: Catalogue) =>
  [faultOfPrice(sale, before, catalogue), ...faultsOfTotals(sale), faultOfNumbers(sale, catalogue)].filter(
    fault => fault !== false,
  );
