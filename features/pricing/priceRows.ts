import { type ChargeRow, type DiscountRow, type TaxRow } from '@/core/enquiry/quotationPayload';
import { Config } from '@/core/settings/config';
import { priceFromText } from '@/core/values/numbers';
import { asAmount, asNumber, isUnreadable } from '@/core/values/readers';
import { type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { type TaxChargeDiscountItem } from '@/services/masters/prices';
import { type Fault } from '@/widgets/form/passes';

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
  /** Of a stored price: as it is stored */
  saved?: SavedRow;
  /** Its master is gone, or isn't offered here. It goes back as it is stored. */
  isWithdrawn?: boolean;
  /** It is of the former sales type, and waits for the rows that are laid down for the present one. */
  isFormer?: boolean;
};

type SavedRow = TaxRow | ChargeRow | DiscountRow;

export type AppliedRows = {
  appliedTaxes: TaxChargeDiscountRow[];
  appliedCharges: TaxChargeDiscountRow[];
  appliedDiscounts: TaxChargeDiscountRow[];
};

export const eachKind = (rowsOf: (kind: keyof AppliedRows) => TaxChargeDiscountRow[]): AppliedRows => ({
  appliedTaxes: rowsOf('appliedTaxes'),
  appliedCharges: rowsOf('appliedCharges'),
  appliedDiscounts: rowsOf('appliedDiscounts'),
});

export const noRows = eachKind(() => []);

/** A row that waits for its master. */
export const createRow = (type: PriceRowType): TaxChargeDiscountRow => ({
  _id: [type, Date.now(), Math.random()].join('-'),
});

/** The row of a chosen master. A value that can't be read stays open. */
export const rowOf = (
  { actual_value, ...master }: TaxChargeDiscountItem,
  dropdown_value: SelectionValue<TaxChargeDiscountItem>,
): TaxChargeDiscountRow => ({
  ...master,
  actual_value: isUnreadable(actual_value) ? undefined : actual_value,
  dropdown_value,
});

const isOpen = ({ actual_value, dropdown_value }: TaxChargeDiscountRow) =>
  actual_value === undefined && isUnreadable(dropdown_value?.selectedList[0]?.actual_value);

/** Open rows count as 0 in the totals, so the price can't go out until their value is typed or they are removed. */
export const openRowFaults = (price: AppliedRows): Fault[] =>
  (['appliedTaxes', 'appliedCharges', 'appliedDiscounts'] as const).map(kind => {
    const row = price[kind].find(isOpen);
    return [row !== undefined, () => `${t('preBooking.pricing.errors.unreadableValue')} ${row?.value}`, kind];
  });

/** The row of a master. Of several that share a code, the first counts, and all are marked in the drop-down. */
export function rowsOf(masters: TaxChargeDiscountItem[]): TaxChargeDiscountRow[] {
  const [first] = masters;
  return first ? [rowOf(first, { selectedList: masters, text: first.value })] : [];
}

export type SavedRows = { taxes?: TaxRow[]; charges?: ChargeRow[]; discounts?: DiscountRow[] };

/** A row of any kind, as it is stored */
function saidBy(row: SavedRow) {
  if ('taxes_name' in row)
    return { name: row.taxes_name, amount: row.taxes_value, rate: row.taxes_percentage };
  return 'charges_name' in row
    ? { name: row.charges_name, amount: row.charges_value, rate: row.charges_percentage }
    : { name: row.discount_name, amount: row.discount_value, rate: row.discount_percentage };
}

/**
 * A stored row keeps its name, and the rate or amount that was saved; all else is as its master has it today. A master that
 * doesn't tell a share of the price from an amount leaves that to the row. Without a master nobody knows any more what it
 * was a share of: its amount stays.
 */
function restoredRow(saved: SavedRow, masters: TaxChargeDiscountItem[]): TaxChargeDiscountRow {
  const { name, amount, rate } = saidBy(saved);
  const master = masters.find(({ _id }) => _id === saved.id);
  const isFormer = saved.is_former === 1;
  if (master) {
    const valueType = String(master.valueType ?? (rate === undefined ? Config.ABSOLUTE : Config.PERCENTAGE));
    const [read, stated] =
      valueType === Config.PERCENTAGE ? ([asNumber, rate] as const) : ([asAmount, amount] as const);
    const isStillOpen = saved.actual_value === '' && isUnreadable(master.actual_value);
    return {
      ...master,
      valueType,
      dropdown_value: { selectedList: [master], text: name || master.value },
      // Rows say it twice, and may lack one of the two.
      actual_value: read(saved.actual_value) || read(stated) || (isStillOpen ? undefined : 0),
      saved,
      isFormer,
    };
  }
  const actual_value = priceFromText(amount);
  const item = { _id: saved.id, value: name, valueType: Config.ABSOLUTE, actual_value };
  return {
    ...item,
    dropdown_value: { selectedList: [item], text: name },
    saved,
    isWithdrawn: true,
    isFormer,
  };
}

/** The rows of a stored price, all of them: a price without one of them would be another price. */
export const restoredRows = (saved: SavedRows, masters: PriceMasters): AppliedRows => ({
  appliedTaxes: (saved.taxes ?? []).map(row => restoredRow(row, masters.taxList)),
  appliedCharges: (saved.charges ?? []).map(row => restoredRow(row, masters.chargesList)),
  appliedDiscounts: (saved.discounts ?? []).map(row => restoredRow(row, masters.discountList)),
});
