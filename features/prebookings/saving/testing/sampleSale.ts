import { type Catalogue, colorsOf, ownMaker, priceOf } from '@/backend/records/catalogue';
import { type Random } from '@/core/enquiry/testing/walk';
import { countryPriceFormatter, exactSum, priceFromText } from '@/core/values/numbers';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';

/** All that makes sense only together: the vehicle, its price and its numbers */
export const soldNames = [
  ...['model_code', 'model', 'variant_code', 'variant', 'color_code', 'color'],
  ...['vehicle_sale_type_id', 'vehicle_sale_type', 'currency_id', 'currency_name', 'base_price'],
  ...['taxes', 'charges', 'discounts', 'totalPrice', 'totalPriceWithoutTax', 'roadTax'],
  ...['factory_order', 'with_car_reservation', 'snp_order_number', 'vin_number_data'],
];

/** What is stored, whole by whole */
export function wholesOf(sale: PrebookingFields): Record<string, unknown> {
  const { address = [], isSameAsBillingAddress, ...fields } = sale;
  const isSold = ([name]: [string, unknown]) => soldNames.includes(name);
  const held = Object.entries(fields);
  return {
    ...Object.fromEntries(held.filter(entry => !isSold(entry))),
    billing: address[0],
    delivery: isSameAsBillingAddress ? 'same' : address[1],
    sold: Object.fromEntries(held.filter(isSold)),
  };
}

type Catalogued = { catalogue: Catalogue };

/** A vehicle at its price, with numbers that name it */
export function sampleSale({ catalogue }: Catalogued, random: Random, hasRows: boolean): PrebookingFields {
  const variant = random.pick(
    catalogue.variants.filter(({ manufacturerCode }) => manufacturerCode === ownMaker),
  );
  const color = random.pick(variant ? colorsOf(variant).slice(0, 4) : []);
  if (!variant || !color) throw new Error('The sample has no vehicles');
  const [salesType, salesTypeName] = random.upTo(2) ? ['RTL', 'Retail'] : ['FLT', 'Fleet'];
  const basePrice = priceOf(variant, color.code, salesType) ?? 0;
  const charge = 18_500_000;
  // The master of the second one is gone.
  const discounts = [
    { discount_name: 'Offer of the Month', id: 'PROMO-TVQ', actual_value: 5_000_000 },
    { discount_name: 'Gone', id: 'GONE', actual_value: 20_000_000 },
  ].filter(() => random.upTo(3));
  const totalPriceWithoutTax = basePrice + charge - exactSum(...discounts.map(row => row.actual_value));
  const tax = (basePrice - (discounts[0]?.id === 'PROMO-TVQ' ? 5_000_000 : 0)) * 0.11;
  return {
    model_code: variant.modelCode,
    model: catalogue.models.find(({ code }) => code === variant.modelCode)?.name,
    variant_code: variant.code,
    variant: variant.name,
    color_code: color.code,
    color: color.name,
    vehicle_sale_type_id: salesType,
    vehicle_sale_type: salesTypeName,
    base_price: String(basePrice),
    ...(hasRows && {
      taxes: [
        {
          taxes_name: 'PPN',
          taxes_value: countryPriceFormatter(tax),
          taxes_percentage: 11,
          id: 'PPN',
          actual_value: 11,
        },
      ],
      charges: [
        {
          charges_name: 'BBN-KB',
          charges_value: countryPriceFormatter(charge),
          id: 'BBN',
          actual_value: charge,
        },
      ],
      discounts: discounts.map(row => ({ ...row, discount_value: countryPriceFormatter(row.actual_value) })),
      totalPrice: totalPriceWithoutTax + tax,
      totalPriceWithoutTax,
    }),
    factory_order: false,
    with_car_reservation: 0,
    snp_order_number: `SNP ${variant.code} ${color.code}`,
    vin_number_data: [1, 2].map(number => `VIN${number} ${variant.code} ${color.code}`),
  };
}

/** What doesn't belong together in a sale. What was agreed may differ from the list, as long as it is the same vehicle. */
export function contradictions(
  sale: PrebookingFields,
  before: PrebookingFields,
  { catalogue }: Catalogued,
  mayLackPrice: boolean,
): string[] {
  const vehicleOf = ({ variant_code, color_code }: PrebookingFields) => `${variant_code} ${color_code}`;
  const vehicle = vehicleOf(sale);
  const price = Number(sale.base_price ?? 0);
  const variant = catalogue.variants.find(({ code }) => code === sale.variant_code);
  const listed =
    (variant && sale.color_code && priceOf(variant, sale.color_code, sale.vehicle_sale_type_id ?? '')) || 0;
  const isAgreed =
    vehicle === vehicleOf(before) &&
    sale.vehicle_sale_type_id === before.vehicle_sale_type_id &&
    price === Number(before.base_price ?? 0);

  const sum = (amounts: (string | number)[] = []) => exactSum(...amounts.map(priceFromText));
  const taxes = sum(sale.taxes?.map(row => row.taxes_value));
  const withoutTax =
    price +
    sum(sale.charges?.map(row => row.charges_value)) -
    sum(sale.discounts?.map(row => row.discount_value));
  // Rows are rounded.
  const isOff = (total: unknown, rows: number) =>
    (total ?? null) !== null && Math.abs(Number(total) - rows) > 3;

  const numbers = [sale.snp_order_number, ...(sale.vin_number_data ?? [])].filter(Boolean);
  const isOfOther = (number: string | undefined) => {
    const units = catalogue.units.filter(({ vin, snp }) => [vin, snp].includes(number ?? ''));
    const names = units.map(({ variantCode, colorCode }) => `${variantCode} ${colorCode}`);
    return !(names.length > 0 ? names.includes(vehicle) : number?.endsWith(vehicle));
  };

  return [
    price !== listed &&
      !isAgreed &&
      !(price === 0 && mayLackPrice) &&
      `${vehicle} costs ${listed}, not ${price}`,
    isOff(sale.totalPriceWithoutTax, withoutTax) &&
      `the rows come to ${withoutTax}, not ${sale.totalPriceWithoutTax}`,
    isOff(sale.totalPrice, withoutTax + taxes) &&
      `with taxes, the rows come to ${withoutTax + taxes}, not ${sale.totalPrice}`,
    isOff(sale.roadTax, taxes) && `the taxes come to ${taxes}, not ${sale.roadTax}`,
    numbers.some(isOfOther) && `${vehicle} has ${numbers.filter(isOfOther).join()}`,
  ].filter(fault => fault !== false);
}
