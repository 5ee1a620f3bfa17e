import { countryPriceFormatter, exactProduct, exactSum, priceFromText } from '@/core/values/numbers';
import { asNumber } from '@/core/values/readers';
import { type AppliedRows, type PriceMasters, restoredRows, type SavedRows } from './priceRows';
import { type PriceParts, sentTaxValue } from './priceTotals';

/**
 * Restores the taxes, charges and discounts of a stored price, so that they result in the agreed amounts. The back end
 * doesn't always tell whether a charge or discount is taxed, for example if it is no longer in the back end's list.
 * Such a charge or discount counts as taxed if this brings the calculated taxes closer to the stored ones.
 */
export function agreedRows(stored: SavedRows, basePrice: number, masters: PriceMasters): AppliedRows {
  /** Returns by how much the calculated taxes differ from the stored ones. */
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

/**
 * Returns the price with another base price and the same taxes, charges and discounts. A tax that the back end no
 * longer offers was restored as a fixed amount. If its percentage is stored, this amount is adjusted to the new base
 * price.
 */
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

/** Restores the taxes, charges and discounts of a stored price, and applies them to the current base price. */
export const restoredPrice = (
  stored: SavedRows & { basePrice: number },
  { basePrice, ...masters }: PriceMasters & { basePrice: number },
) =>
  withBasePrice({ ...agreedRows(stored, stored.basePrice, masters), basePrice: stored.basePrice }, basePrice);
