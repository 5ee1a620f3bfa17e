import { type ChargeRow, type DiscountRow, type TaxRow } from '@/core/enquiry/quotationPayload';
import { Config } from '@/core/settings/config';
import { priceFromText } from '@/core/values/numbers';
import { asAmount, asNumber, isUnreadable } from '@/core/values/readers';
import { type SelectionValue } from '@/core/values/selection';
import { type TaxChargeDiscountItem } from '@/services/masters/prices';

type PriceRowType = 'TAX' | 'CHARGE' | 'DISCOUNT';

/** The taxes, charges and discounts that the outlet offers. */
export type PriceMasters = {
  taxList: TaxChargeDiscountItem[];
  chargesList: TaxChargeDiscountItem[];
  discountList: TaxChargeDiscountItem[];
};

/**
 * A tax, charge or discount of a price. It is a copy of its master (the entry in the back end's list), with the rate or
 * amount that was typed. Until a master is chosen, it has only an id. Two rows can have the same master and therefore
 * the same id.
 */
export type TaxChargeDiscountRow = Partial<Omit<TaxChargeDiscountItem, 'actual_value'>> & {
  _id: string;
  actual_value?: string | number;
  dropdown_value?: SelectionValue<TaxChargeDiscountItem>;
  /**
   * The id that the row had before the user changed it. Choosing another master changes `_id`, but the row's key must
   * stay the same, otherwise the row would disappear and fade in again.
   */
  firstId?: string;
  /** The row as it is stored, if it belongs to a stored price */
  saved?: SavedRow;
  /**
   * Whether this tax, charge or discount no longer exists or isn't offered by the outlet. The stored row is then sent
   * back unchanged, except that a tax with a percentage is adjusted to a new base price.
   */
  isWithdrawn?: boolean;
  /**
   * Whether the row dates from before a change of the sales type. The new predefined rows replace it as soon as they are
   * loaded.
   */
  isFormer?: boolean;
};

type SavedRow = TaxRow | ChargeRow | DiscountRow;

export type AppliedRows = {
  appliedTaxes: TaxChargeDiscountRow[];
  appliedCharges: TaxChargeDiscountRow[];
  appliedDiscounts: TaxChargeDiscountRow[];
};

export const eachKind = (rowsOfKind: (kind: keyof AppliedRows) => TaxChargeDiscountRow[]): AppliedRows => ({
  appliedTaxes: rowsOfKind('appliedTaxes'),
  appliedCharges: rowsOfKind('appliedCharges'),
  appliedDiscounts: rowsOfKind('appliedDiscounts'),
});

export const noRows = eachKind(() => []);

/**
 * Returns a price as it is stored. While the predefined rows of another sales type are still to come, those of the
 * former one are left out.
 */
export const withoutFormerRows = <Price extends AppliedRows & { lacksRows?: boolean }>(
  price: Price,
): Price =>
  price.lacksRows ? { ...price, ...eachKind(kind => price[kind].filter(row => !row.isFormer)) } : price;

/** Creates an empty row, in which the user still has to choose a tax, charge or discount. */
export const createRow = (type: PriceRowType): TaxChargeDiscountRow => ({
  _id: [type, Date.now(), Math.random()].join('-'),
});

/**
 * Returns a key for each row. It stays the same while the user edits the row and while other rows are added above it, as
 * the predefined ones are when they arrive. Rows with the same id are therefore counted from the last one.
 */
export function rowKeys(rows: TaxChargeDiscountRow[]): string[] {
  const ids = rows.map(row => row.firstId ?? row._id);
  return ids.map((id, place) => `${id} ${ids.slice(place).filter(other => other === id).length}`);
}

/**
 * Returns the row for a chosen tax, charge or discount. If its value can't be read, the row has no value until the user
 * types one.
 */
export const rowOf = (
  { actual_value, ...master }: TaxChargeDiscountItem,
  dropdown_value: SelectionValue<TaxChargeDiscountItem>,
): TaxChargeDiscountRow => ({
  ...master,
  actual_value: isUnreadable(actual_value) ? undefined : actual_value,
  dropdown_value,
});

/**
 * Returns a single row for taxes, charges or discounts that share a code. The values of the first one are used, and all
 * of them are selected in the drop-down.
 */
export function rowsOf(masters: TaxChargeDiscountItem[]): TaxChargeDiscountRow[] {
  const [first] = masters;
  return first ? [rowOf(first, { selectedList: masters, text: first.value })] : [];
}

export type SavedRows = { taxes?: TaxRow[]; charges?: ChargeRow[]; discounts?: DiscountRow[] };

/** Reads name, amount and rate from a stored tax, charge or discount. */
function storedValues(row: SavedRow) {
  if ('taxes_name' in row)
    return { name: row.taxes_name, amount: row.taxes_value, rate: row.taxes_percentage };
  return 'charges_name' in row
    ? { name: row.charges_name, amount: row.charges_value, rate: row.charges_percentage }
    : { name: row.discount_name, amount: row.discount_value, rate: row.discount_percentage };
}

/**
 * Restores a stored tax, charge or discount. Its name and its rate or amount come from the stored row, everything else
 * comes from its master (the current entry in the back end's list). If the master doesn't tell whether the value is a
 * percentage, the stored row does. If the master no longer exists, the row gets a fixed amount, because it is unknown
 * to which amounts a percentage would apply.
 */
function restoredRow(saved: SavedRow, masters: TaxChargeDiscountItem[]): TaxChargeDiscountRow {
  const { name, amount, rate } = storedValues(saved);
  const master = masters.find(({ _id }) => _id === saved.id);
  if (master) {
    const valueType = String(master.valueType ?? (rate === undefined ? Config.ABSOLUTE : Config.PERCENTAGE));
    const [read, stated] =
      valueType === Config.PERCENTAGE ? ([asNumber, rate] as const) : ([asAmount, amount] as const);
    const row = rowOf(master, { selectedList: [master], text: name || master.value });
    // A row is stored without a value if the back end's list had no readable one.
    if ([saved.actual_value, amount, rate].every(value => value === undefined)) return { ...row, saved };
    // Stored rows contain the value in two fields, one of which may be missing.
    return { ...row, valueType, actual_value: read(saved.actual_value) || read(stated) || 0, saved };
  }
  const actual_value = priceFromText(amount);
  const item = { _id: saved.id, value: name, valueType: Config.ABSOLUTE, actual_value };
  return {
    ...item,
    dropdown_value: { selectedList: [item], text: name },
    saved,
    isWithdrawn: true,
  };
}

/** Restores all taxes, charges and discounts of a stored price. Leaving one out would change the price. */
export const restoredRows = (saved: SavedRows, masters: PriceMasters): AppliedRows => ({
  appliedTaxes: (saved.taxes ?? []).map(row => restoredRow(row, masters.taxList)),
  appliedCharges: (saved.charges ?? []).map(row => restoredRow(row, masters.chargesList)),
  appliedDiscounts: (saved.discounts ?? []).map(row => restoredRow(row, masters.discountList)),
});
