import { countryPriceFormatter, exactProduct, exactSum, priceFromText } from '@/core/values/numbers';
import { asNumber } from '@/core/values/readers';
import { type AppliedRows, type PriceMasters, restoredRows, type SavedRows } from './priceRows';
import { type PriceParts, sentTaxValue } from './priceTotals';

/**
 * The rows of a stored price, which come to what was agreed with its base price. Where the master of a charge or discount is
 * gone, or doesn't say whether it is taxed, the stored taxes do.
 */
export function agreedRows(stored: SavedRows, basePrice: number, masters: PriceMasters): AppliedRows {
  /** By how much the taxes miss those that are stored */
  const gap = (rows: AppliedRows) => {
    const taxes = rows.appliedTaxes.map(tax => priceFromText(sentTaxValue(tax, { ...rows, basePrice })));
    const agreed = stored.taxes?.map(tax => -priceFromText(tax.taxes_value)) ?? [];
    return Math.abs(exactSum(...taxes, ...agreed));
  };

  const restored = restoredRows(stored, masters);
  const untold = (['appliedCharges', 'appliedDiscounts'] as const).flatMap(kind =>
    restored[kind].flatMap((row, at) => (row.isTaxCalculationOnCharge === undefined ? { kind, at } : [])),
  );
  return untold.reduce((rows, { kind, at }) => {
    const taxed = rows[kind].map((row, place) =>
      place === at ? { ...row, isTaxCalculationOnCharge: true } : row,
    );
    const others = { ...rows, [kind]: taxed };
    return gap(others) < gap(rows) ? others : rows;
  }, restored);
}

/** Another base price with the same rows. A tax whose master is gone has a rate all the same, by which it grows. */
export function withBasePrice<Price extends PriceParts>(price: Price, basePrice: number): Price {
  const growth = exactSum(basePrice, -price.basePrice);
  const appliedTaxes = price.appliedTaxes.map(row => {
    const { saved, isWithdrawn } = row;
    const rate = isWithdrawn && saved && 'taxes_name' in saved && asNumber(saved.taxes_percentage);
    if (!rate || !growth) return row;
    const amount = exactSum(row.actual_value, exactProduct(growth, rate, 0.01));
    const grown = { ...saved, taxes_value: countryPriceFormatter(amount) };
    return { ...row, actual_value: amount, saved: grown };
  });
  return { ...price, appliedTaxes, basePrice };
}

/** A stored price with the base price of today */
export const restoredPrice = (
  stored: SavedRows & { basePrice: number },
  { basePrice, ...masters }: PriceMasters & { basePrice: number },
) =>
  withBasePrice({ ...agreedRows(stored, stored.basePrice, masters), basePrice: stored.basePrice }, basePrice);
