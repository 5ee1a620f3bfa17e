import { Config } from '@/core/settings/config';
import { type Currency } from '@/core/store/auth';
import { countryPriceFormatter, exactProduct, exactSum, toTwoDecimals } from '@/core/values/numbers';
import { getValueFromSelectedList, type SelectionValue } from '@/core/values/selection';
import { type AppliedRows, type TaxChargeDiscountRow } from './priceRows';

/** An amount that the outlet adds to one customer's price, or subtracts from it. */
export type CustomItem = {
  id: string;
  name: string;
  /** A text of digits */
  amount: string;
  type: 'ADD' | 'SUBTRACT';
  isTaxIncluded: boolean;
};

/** The parts of a price, in the base currency. Only quotations have custom items. */
export type PriceParts = AppliedRows & { basePrice: number; customItems?: CustomItem[] };

/** A price of which the vehicle's predefined taxes, charges and discounts may still be to come. */
export type OpenPrice = PriceParts & { lacksRows?: boolean };

type Amount = string | number | undefined;

const shareOf = (amount: Amount, rate: Amount) => exactProduct(amount, rate, 0.01);

/** Returns a percentage of an amount as text, rounded to two decimals. The totals use this rounded value. */
export const calculateValueBasedOnPercentage = (rate: Amount, amount: Amount) =>
  toTwoDecimals(shareOf(amount, rate));

type ChosenCurrency = SelectionValue<Currency> | null | undefined;

/**
 * Returns what one unit of the base currency is worth in the given currency. It may be undefined, for example for the
 * base currency itself.
 */
export const exchangeRateOf = (currency: ChosenCurrency) =>
  getValueFromSelectedList(currency, 'exchangeRate');

/** Converts an amount from the base currency to the currency that the customer has requested. */
export function convertValueBasedOnCurrency(value: number, currency: ChosenCurrency): number {
  const rate = exchangeRateOf(currency);
  return rate ? Number(toTwoDecimals(exactProduct(value, rate))) : value;
}

/**
 * Tells whether the value of a tax, charge or discount is a percentage. Otherwise it is an amount. The kind is compared
 * as a text, because the services also send it as a number.
 */
export const isPercentage = ({ valueType }: TaxChargeDiscountRow) => String(valueType) === Config.PERCENTAGE;

/** Tells whether a charge or discount is taxed. For a tax, tells whether it is also levied on charges and discounts. */
export const isTaxMarked = ({ isTaxCalculationOnCharge }: TaxChargeDiscountRow) => !!isTaxCalculationOnCharge;

export const isExtendedPercentage = (tax: TaxChargeDiscountRow) => isTaxMarked(tax) && isPercentage(tax);

const amountOf = (row: TaxChargeDiscountRow, base: Amount) =>
  isPercentage(row)
    ? Number(calculateValueBasedOnPercentage(row.actual_value, base))
    : exactSum(row.actual_value);

/** A charge, discount or custom item. Its amount is added to the price (sign 1) or subtracted from it (sign -1). */
type Change = { sign: 1 | -1; amount: number };

const sumOf = (changes: Change[]) => exactSum(...changes.map(({ sign, amount }) => sign * amount));

function chargesAndDiscounts(price: PriceParts, isCounted: (row: TaxChargeDiscountRow) => boolean): Change[] {
  const changes = (rows: TaxChargeDiscountRow[], sign: Change['sign']) =>
    rows.filter(isCounted).map(row => ({ sign, amount: amountOf(row, price.basePrice) }));
  return [...changes(price.appliedCharges, 1), ...changes(price.appliedDiscounts, -1)];
}

const customChanges = (items: CustomItem[] = []): Change[] =>
  items.map(({ type, amount }) => ({ sign: type === 'ADD' ? 1 : -1, amount: exactSum(amount) }));

const taxOn = (changes: Change[], tax: TaxChargeDiscountRow) =>
  sumOf(changes.map(({ sign, amount }) => ({ sign, amount: amountOf(tax, amount) })));

/**
 * Calculates the totals with and without taxes. `isExtended` selects the taxes that are also levied on custom items,
 * and on charges and discounts that are marked as taxed.
 */
export function priceTotals(price: PriceParts, isExtended: (tax: TaxChargeDiscountRow) => boolean) {
  const { basePrice, appliedTaxes } = price;
  const custom = customChanges(price.customItems);
  const taxed = [...chargesAndDiscounts(price, isTaxMarked), ...custom];
  const totalPriceWithoutTax = exactSum(
    basePrice,
    sumOf([...chargesAndDiscounts(price, () => true), ...custom]),
  );
  const taxes = appliedTaxes.map(tax => amountOf(tax, basePrice));
  const furtherTaxes = appliedTaxes.filter(isExtended).map(tax => taxOn(taxed, tax));
  return { totalPrice: exactSum(totalPriceWithoutTax, ...taxes, ...furtherTaxes), totalPriceWithoutTax };
}

/**
 * Returns the totals as they are stored: null while the vehicle has no base price, or while its predefined taxes,
 * charges and discounts are still to come. A stored total therefore tells that the price is complete.
 */
export const storedTotals = (
  price: OpenPrice,
  isExtended: (tax: TaxChargeDiscountRow) => boolean,
): Record<'totalPrice' | 'totalPriceWithoutTax', number | null> =>
  price.basePrice && !price.lacksRows
    ? priceTotals(price, isExtended)
    : { totalPrice: null, totalPriceWithoutTax: null };

// The functions below calculate the value of a single tax, charge or discount. The totals above also levy taxes on
// custom items that aren't marked as taxed. These functions don't.

/**
 * Returns the value of a tax, charge or discount as it is stored: as formatted text, or as the number 0 if the amount
 * was cleared. Undefined if the back end's list has no readable value.
 */
export const sentRowValue = (row: TaxChargeDiscountRow, basePrice: number) =>
  row.actual_value === undefined
    ? undefined
    : countryPriceFormatter(isPercentage(row) ? shareOf(basePrice, row.actual_value) : row.actual_value);

export const sentTaxValue = (tax: TaxChargeDiscountRow, price: PriceParts) =>
  tax.actual_value !== undefined && isExtendedPercentage(tax)
    ? countryPriceFormatter(
        exactSum(
          shareOf(price.basePrice, tax.actual_value),
          taxOn(chargesAndDiscounts(price, isTaxMarked), tax),
        ),
      )
    : sentRowValue(tax, price.basePrice);

const shown = (amount: number) => countryPriceFormatter(toTwoDecimals(amount), true);

/**
 * Returns the value of a tax, charge or discount as text: the amount that results from a percentage, or a fixed amount
 * that the user can't change.
 */
export const shownRowValue = (row: TaxChargeDiscountRow, basePrice: number) =>
  shown(isPercentage(row) ? shareOf(basePrice, row.actual_value) : exactSum(row.actual_value));

export function shownTaxValue(tax: TaxChargeDiscountRow, price: PriceParts): string {
  if (!isExtendedPercentage(tax)) return shownRowValue(tax, price.basePrice);
  const marked = price.customItems?.filter(item => item.isTaxIncluded);
  return shownRowValue(
    tax,
    exactSum(price.basePrice, sumOf([...chargesAndDiscounts(price, isTaxMarked), ...customChanges(marked)])),
  );
}
