import { type ChargeRow, type DiscountRow, type TaxRow } from '@/core/enquiry/quotationPayload';
import { isOn } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { type TaxChargeDiscountRow } from './priceRows';
import { isPercentage, type PriceParts, sentRowValue, sentTaxValue } from './priceTotals';

type SentPriceRows = { taxes: TaxRow[]; charges: ChargeRow[]; discounts: DiscountRow[] };

type SavedRow = NonNullable<TaxChargeDiscountRow['saved']>;

const isTax = (row: SavedRow): row is TaxRow => 'taxes_name' in row;
const isCharge = (row: SavedRow): row is ChargeRow => 'charges_name' in row;
const isDiscount = (row: SavedRow): row is DiscountRow => 'discount_name' in row;

/**
 * Returns the taxes, charges or discounts for the request. Rows in which nothing is chosen are left out. A stored row
 * keeps its additional fields, even if the app doesn't know them. If the market has switched off this kind of row, only
 * stored rows are sent.
 */
const sentRows = <Row extends SavedRow>(
  flag: SwitchKey,
  rows: TaxChargeDiscountRow[],
  isOfKind: (row: SavedRow) => row is Row,
  toRow: (row: TaxChargeDiscountRow, name: string) => Row,
): Row[] =>
  rows.flatMap(row => {
    const saved = row.saved && isOfKind(row.saved) ? row.saved : undefined;
    if (saved && row.isWithdrawn) return [saved];
    const name = row.dropdown_value?.text;
    return name && (saved || isOn(flag)) ? [{ ...saved, ...toRow(row, name) }] : [];
  });

const rateOf = (row: TaxChargeDiscountRow) => (isPercentage(row) ? row.actual_value : undefined);

/**
 * Returns the taxes, charges and discounts of a price as they are stored. If the back end's list has no readable value
 * for a row, the row is stored without one, and gets the list's value when the price is opened again. Only quotations
 * store who defined a charge or discount.
 */
export function generatePriceRows(price: PriceParts, { isDefinerSent }: { isDefinerSent: boolean }) {
  const kept = ({ _id, definedBy, actual_value }: TaxChargeDiscountRow, saysDefiner = isDefinerSent) => ({
    id: _id,
    ...(saysDefiner && { definedBy }),
    actual_value,
  });
  const rows: SentPriceRows = {
    taxes: sentRows('TAX_FIELDS', price.appliedTaxes, isTax, (row, name) => ({
      taxes_name: name,
      taxes_value: sentTaxValue(row, price),
      taxes_percentage: rateOf(row),
      ...kept(row, true),
    })),
    charges: sentRows('CHARGES_FIELDS', price.appliedCharges, isCharge, (row, name) => ({
      charges_name: name,
      charges_value: sentRowValue(row, price.basePrice),
      charges_percentage: rateOf(row),
      ...kept(row),
    })),
    discounts: sentRows('DISCOUNT_FIELDS', price.appliedDiscounts, isDiscount, (row, name) => ({
      discount_name: name,
      discount_value: sentRowValue(row, price.basePrice),
      discount_percentage: rateOf(row),
      ...kept(row),
    })),
  };
  return rows;
}
