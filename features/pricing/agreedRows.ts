import { exactSum, priceFromText } from '@/core/values/numbers';
import { type AppliedRows, type PriceMasters, restoredRows, type SavedRows } from './priceRows';
import { sentTaxValue } from './priceTotals';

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
