// A quotation as it is sent, previewed and kept as a draft. Amounts are price texts, a missing one is the number 0.

type PriceRow = {
  id: string;
  definedBy?: string;
  actual_value: string | number;
};

export type TaxRow = PriceRow & {
  taxes_name: string;
  taxes_value: string | number;
  taxes_percentage?: string | number;
};

export type ChargeRow = PriceRow & {
  charges_name: string;
  charges_value: string | number;
  charges_percentage?: string | number;
};

export type DiscountRow = PriceRow & {
  discount_name: string;
  discount_value: string | number;
  discount_percentage?: string | number;
};

type AdditionalItem = {
  id: string;
  item_name: string;
  item_value: string;
  /** 1 adds, 0 subtracts. */
  operation_type: 0 | 1;
};

export type QuotationPayload = {
  /** The lead; none while the enquiry is still to be created. */
  id?: string;
  draft_id?: string;
  email?: string;
  phone?: string;
  sendThroughEmail?: 0 | 1;
  sendThroughSms?: 0 | 1;
  /** 1 asks for the document itself. */
  download_file?: 1;
  /** Only to look at; in the enquiry form there is no lead yet, and the customer's name goes along. */
  preview?: 1;
  pre_lead_preview?: 1;
  first_name?: string;
  middle_name?: string;
  last_name?: string;
  remarks?: string;
  quotation_validity?: string;

  model_code?: string;
  model?: string;
  variant_code?: string;
  variant?: string;
  color_code?: string;
  color?: string;
  sales_type_id?: string;
  sales_type?: string;

  currency_name?: string;
  base_price?: string;
  taxes?: TaxRow[];
  charges?: ChargeRow[];
  discounts?: DiscountRow[];
  additional_item?: AdditionalItem[];
  tax_calculated?: 'before';
  tax_amount?: string;
  total_price_without_tax?: string;
  total: string;
};
