import {
  asBit,
  asCode,
  asOneOf,
  asOneOrMore,
  asOnly,
  asRecord,
  asText,
  asTextOrBlank,
  asWritten,
  orElse,
  type Read,
} from '@/core/values/readers';
import { wantedVehicleFields } from './enquiryFields';

// A quotation as it is sent, previewed and saved as a draft. Amounts are texts, but a missing amount is the number 0.

/** The id of a tax, charge or discount. It can be empty, because a row without an id is still part of the price. */
const priceRow = { id: asTextOrBlank };
const master = { definedBy: asText, actual_value: asWritten };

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
  /** 1 adds the item's value to the price, 0 subtracts it. */
  operation_type: orElse(asBit, 0),
});

/** What the form saves in a draft */
export const quotationDraftFields = {
  /** The lead's id. Missing if the enquiry hasn't been created yet */
  id: asText,
  draft_id: asText,
  email: asText,
  phone: asText,
  sendThroughEmail: asBit,
  sendThroughSms: asBit,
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
  /**
   * The total 0 marks a draft whose price is incomplete, because the vehicle's predefined taxes, charges and discounts
   * weren't loaded when it was saved. So it mustn't count as missing.
   */
  total: asCode,
};

export const asQuotation = asRecord(
  {},
  {
    ...quotationDraftFields,
    /** If this is 1, the response contains the quotation as a PDF. */
    download_file: asOneOf(1),
    /**
     * 1 requests only a preview. In the enquiry form there is no lead yet, so `pre_lead_preview` and the customer's name
     * are sent as well.
     */
    preview: asOneOf(1),
    pre_lead_preview: asOneOf(1),
    first_name: asText,
    middle_name: asText,
    last_name: asText,
  },
);
export type QuotationPayload = Read<typeof asQuotation>;

/** Reads the fields that the form saves in a draft, without those that a service has added, such as the customer's name. */
export const asQuotationFields = asOnly(quotationDraftFields);
