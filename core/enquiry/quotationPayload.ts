import {
  asBit,
  asOneOf,
  asOneOrMore,
  asRecord,
  asText,
  asTextOrBlank,
  asWritten,
  type FieldsOf,
  orElse,
  type Read,
} from '@/core/values/readers';
import { wantedVehicleFields } from './enquiryFields';

// A quotation as it is sent, previewed and kept as a draft. Amounts are price texts, a missing one is the number 0.

/** A row without its id is still part of the price. */
const priceRow = { id: asTextOrBlank };
const master = {
  definedBy: asText,
  actual_value: asWritten,
  /** Of a draft: 1 when the row is of the former sales type, since those of the present one hadn't come */
  is_former: asBit,
};

export const asTaxRow = asRecord(
  { ...priceRow, taxes_name: asTextOrBlank },
  { ...master, taxes_value: asWritten, taxes_percentage: asWritten },
);
export const asChargeRow = asRecord(
  { ...priceRow, charges_name: asTextOrBlank },
  { ...master, charges_value: asWritten, charges_percentage: asWritten },
);
export const asDiscountRow = asRecord(
  { ...priceRow, discount_name: asTextOrBlank },
  { ...master, discount_value: asWritten, discount_percentage: asWritten },
);

export type TaxRow = Read<typeof asTaxRow>;
export type ChargeRow = Read<typeof asChargeRow>;
export type DiscountRow = Read<typeof asDiscountRow>;

const asAdditionalItem = asRecord({
  id: asTextOrBlank,
  item_name: asTextOrBlank,
  item_value: asTextOrBlank,
  /** 1 adds, 0 subtracts. */
  operation_type: orElse(asBit, 0),
});

export const quotationFields = {
  /** The lead; none while the enquiry is still to be created. */
  id: asText,
  draft_id: asText,
  /** Of a draft: 1 when the rows laid down for its vehicle hadn't come. Without any it may be as it was wanted. */
  lacks_predefined_rows: asBit,
  email: asText,
  phone: asText,
  sendThroughEmail: asBit,
  sendThroughSms: asBit,
  /** 1 asks for the document itself. */
  download_file: asOneOf(1),
  /** Only to look at; in the enquiry form there is no lead yet, and the customer's name goes along. */
  preview: asOneOf(1),
  pre_lead_preview: asOneOf(1),
  first_name: asText,
  middle_name: asText,
  last_name: asText,
  remarks: asText,
  quotation_validity: asText,

  ...wantedVehicleFields,
  sales_type_id: asText,
  sales_type: asText,

  currency_name: asText,
  base_price: asText,
  taxes: asOneOrMore(asTaxRow),
  charges: asOneOrMore(asChargeRow),
  discounts: asOneOrMore(asDiscountRow),
  additional_item: asOneOrMore(asAdditionalItem),
  tax_calculated: asOneOf('before'),
  tax_amount: asText,
  total_price_without_tax: asText,
  total: asText,
};

export const asQuotation = asRecord({ total: asTextOrBlank }, quotationFields);
export type QuotationPayload = FieldsOf<typeof quotationFields> & { total: string };
