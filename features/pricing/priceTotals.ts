import { Config } from '@/core/settings/config';
import { type Currency } from '@/core/store/auth';
import { countryPriceFormatter, exactProduct, exactSum, toTwoDecimals } from '@/core/values/numbers';
import { getValueFromSelectedList, type SelectionValue } from '@/core/values/selection';
import { type AppliedRows, type TaxChargeDiscountRow } from './priceRows';

/** What the outlet adds for one customer, or takes off. */
export type CustomItem = {
  id: string;
  name: string;
  /** Digits */
  amount: string;
  type: 'ADD' | 'SUBTRACT';
  isTaxIncluded: boolean;
};

/** What a price is made of, in the base currency. Only quotations have custom items. */
export type PriceParts = AppliedRows & { basePrice: number; customItems?: CustomItem[] };

type Amount = string | number | undefined;

const shareOf = (amount: Amount, rate: Amount) => exactProduct(amount, rate, 0.01);

/** A share as it enters a total: rounded, a text with two decimals. */
export const calculateValueBasedOnPercentage = (rate: Amount, amount: Amount) =>
  toTwoDecimals(shareOf(amount, rate));

type ChosenCurrency = SelectionValue<Currency> | null | undefined;

/** What one unit of the base currency is worth; nothing for the base currency itself. */
export const exchangeRateOf = (currency: ChosenCurrency) =>
  getValueFromSelectedList(currency, 'exchangeRate');

/** A result in the currency that the customer asked for */
export function convertValueBasedOnCurrency(value: number, currency: ChosenCurrency): number {
  const rate = exchangeRateOf(currency);
  return rate ? Number(toTwoDecimals(exactProduct(value, rate))) : value;
}

/** All other rows are amounts. The services also send the kind as a number. */
export const isPercentage = ({ valueType }: TaxChargeDiscountRow) => String(valueType) === Config.PERCENTAGE;

/** Of a charge or discount: it is taxed. Of a tax: it is levied on these, too. */
export const isTaxMarked = ({ isTaxCalculationOnCharge }: TaxChargeDiscountRow) => !!isTaxCalculationOnCharge;

export const isExtendedPercentage = (tax: TaxChargeDiscountRow) => isTaxMarked(tax) && isPercentage(tax);

const amountOf = (row: TaxChargeDiscountRow, base: Amount) =>
  isPercentage(row)
    ? Number(calculateValueBasedOnPercentage(row.actual_value, base))
    : exactSum(row.actual_value);

/** What changes the base price, taxes apart: 1 adds it, -1 takes it off. */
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

/** `isExtended` tells the taxes that are also levied on custom items and on marked charges and discounts. */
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

// What a single row comes to. Totals count custom items whether marked or not; a tax row never counts unmarked ones.

/** A price text, as it is stored; the number 0 for an amount that was emptied. */
export const sentRowValue = (row: TaxChargeDiscountRow, basePrice: number) =>
  countryPriceFormatter(isPercentage(row) ? shareOf(basePrice, row.actual_value) : row.actual_value);

export const sentTaxValue = (tax: TaxChargeDiscountRow, price: PriceParts) =>
  isExtendedPercentage(tax)
    ? countryPriceFormatter(
        exactSum(
          shareOf(price.basePrice, tax.actual_value),
          taxOn(chargesAndDiscounts(price, isTaxMarked), tax),
        ),
      )
    : sentRowValue(tax, price.basePrice);

const shown = (amount: number) => countryPriceFormatter(toTwoDecimals(amount), true);

/** What the editor shows beside a rate, or in place of an amount that can't be changed. */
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
