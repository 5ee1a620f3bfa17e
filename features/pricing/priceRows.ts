import { type SelectionValue } from '@/core/values/selection';
import { type TaxChargeDiscountItem } from '@/services/masters/prices';

type PriceRowType = 'TAX' | 'CHARGE' | 'DISCOUNT';

/** What the outlet offers. */
export type PriceMasters = {
  taxList: TaxChargeDiscountItem[];
  chargesList: TaxChargeDiscountItem[];
  discountList: TaxChargeDiscountItem[];
};

/**
 * A tax, charge or discount of a price: a copy of its master, with the rate or amount that was typed. Before a master is
 * chosen, it has only an id. Two rows can be of the same master and share its id.
 */
export type TaxChargeDiscountRow = Partial<Omit<TaxChargeDiscountItem, 'actual_value'>> & {
  _id: string;
  actual_value?: string | number;
  dropdown_value?: SelectionValue<TaxChargeDiscountItem>;
};

export type AppliedRows = {
  appliedTaxes: TaxChargeDiscountRow[];
  appliedCharges: TaxChargeDiscountRow[];
  appliedDiscounts: TaxChargeDiscountRow[];
};

export const noRows: AppliedRows = { appliedTaxes: [], appliedCharges: [], appliedDiscounts: [] };

/** A row that waits for its master. */
export const createRow = (type: PriceRowType): TaxChargeDiscountRow => ({
  _id: [type, Date.now(), Math.random()].join('-'),
});

/** The row of a master. Of several that share a code, the first counts, and all are marked in the drop-down. */
export function rowsOf(masters: TaxChargeDiscountItem[]): TaxChargeDiscountRow[] {
  const [first] = masters;
  return first ? [{ ...first, dropdown_value: { selectedList: masters, text: first.value } }] : [];
}

type SavedRow = { id: string; actual_value: string | number };

type SavedRows = { taxes?: SavedRow[]; charges?: SavedRow[]; discounts?: SavedRow[] };

/** A stored row: the rate or amount that was saved, all else as its master has it today. Nothing when that is gone. */
export function restoredRow({ id, actual_value }: SavedRow, masters: TaxChargeDiscountItem[]) {
  const [row] = rowsOf(masters.filter(({ _id }) => _id === id).slice(0, 1));
  return row && { ...row, actual_value: Number(actual_value) || 0 };
}

/** The rows of a stored price whose masters are still there. */
export function restoredRows(saved: SavedRows, masters: PriceMasters): AppliedRows {
  const restore = (rows: SavedRow[] = [], list: TaxChargeDiscountItem[]) =>
    rows.flatMap(row => restoredRow(row, list) ?? []);
  return {
    appliedTaxes: restore(saved.taxes, masters.taxList),
    appliedCharges: restore(saved.charges, masters.chargesList),
    appliedDiscounts: restore(saved.discounts, masters.discountList),
  };
}
