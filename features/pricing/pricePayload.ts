import { type ChargeRow, type DiscountRow, type TaxRow } from '@/core/enquiry/quotationPayload';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type SwitchKey } from '@/core/settings/switchKeys';
import { type TaxChargeDiscountRow } from './priceRows';
import { isPercentage, type PriceParts, sentRowValue, sentTaxValue } from './priceTotals';

type SentPriceRows = { taxes: TaxRow[]; charges: ChargeRow[]; discounts: DiscountRow[] };

/** The rows that have a name; none of a kind that the market doesn't have. */
const sentRows = <Row>(
  flag: SwitchKey,
  rows: TaxChargeDiscountRow[],
  toRow: (row: TaxChargeDiscountRow, name: string) => Row,
): Row[] =>
  isFeatureEnabledGrowthBook(flag)
    ? rows.flatMap(row => (row.dropdown_value?.text ? [toRow(row, row.dropdown_value.text)] : []))
    : [];

const rateOf = (row: TaxChargeDiscountRow) => (isPercentage(row) ? row.actual_value : undefined);

/** A price's rows as they are stored. Quotations alone say who defined a charge or discount. */
export function generatePriceRows(price: PriceParts, { isDefinerSent }: { isDefinerSent: boolean }) {
  const kept = (
    { _id, definedBy, actual_value = '' }: TaxChargeDiscountRow,
    saysDefiner = isDefinerSent,
  ) => ({
    id: _id,
    definedBy: saysDefiner ? definedBy : undefined,
    actual_value,
  });
  const rows: SentPriceRows = {
    taxes: sentRows('TAX_FIELDS', price.appliedTaxes, (row, name) => ({
      taxes_name: name,
      taxes_value: sentTaxValue(row, price),
      taxes_percentage: rateOf(row),
      ...kept(row, true),
    })),
    charges: sentRows('CHARGES_FIELDS', price.appliedCharges, (row, name) => ({
      charges_name: name,
      charges_value: sentRowValue(row, price.basePrice),
      charges_percentage: rateOf(row),
      ...kept(row),
    })),
    discounts: sentRows('DISCOUNT_FIELDS', price.appliedDiscounts, (row, name) => ({
      discount_name: name,
      discount_value: sentRowValue(row, price.basePrice),
      discount_percentage: rateOf(row),
      ...kept(row),
    })),
  };
  return rows;
}
