import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import {
  asAmount,
  asFlag,
  asId,
  asListOf,
  asNumber,
  asReceived,
  asRecord,
  asText,
  asTextOrBlank,
  type FieldsOf,
  mapped,
  orUnreadable,
  type Unreadable,
} from '@/core/values/readers';
import { type OptionItem } from '@/core/values/selection';
import { isRefused, readableValue, type ServiceResult } from '@/services/serviceResult';
import { fromRows, options } from '@/services/shapes/mastersShapes';
import { mustAnswer } from '@/services/shapes/operation';
import { get, pathPiece, query } from '@/services/shapes/requests';
import { firstInData } from '@/services/shapes/zepShapes';
import { scope } from './scope';

const asSellingPrice = asRecord({
  sellingPriceDetails: asListOf(asRecord({}, { price1: orUnreadable(asAmount) })),
});

const askForSellingPrice = fromRows(
  get('COMMON_MASTERS', 'SELLING_PRICE', (wholeQuery: string) => wholeQuery),
  asSellingPrice,
  ([row]) => row?.sellingPriceDetails[0]?.price1 ?? 0,
  'Error in Fetching Selling Price',
);

/** Loads the base price of a vehicle, or 0 if none is defined. The caller passes the whole query. */
export const fetchSellingPrice = async (wholeQuery: string): Promise<ServiceResult<number>> =>
  readableValue(await askForSellingPrice(wholeQuery), price => price);

// Taxes, charges and discounts

const priceRules = {
  valueType: asText,
  isTaxCalculationOnCharge: asFlag,
  valueModifiable: asFlag,
  category: asText,
  /**
   * Who has defined the item, for example the dealer. Needed to tell items apart, because several parties can use the
   * same code.
   */
  definedBy: asText,
};

export type TaxChargeDiscountItem = OptionItem &
  FieldsOf<typeof priceRules> & { actual_value?: number | Unreadable };

const asTaxChargeDiscount = mapped(
  asRecord({ code: asId, name: asTextOrBlank }, { ...priceRules, value: asReceived }),
  ({ code, name, value, ...rules }): TaxChargeDiscountItem => ({
    ...rules,
    _id: rules.definedBy ? `${code}-${rules.definedBy}` : code,
    value: name,
    actual_value: orUnreadable(rules.valueType === Config.PERCENTAGE ? asNumber : asAmount)(value),
  }),
);

export const fetchTaxChargeDiscountList = options(
  get('COMMON_MASTERS', 'GET_TEAM_LEADS', (category: string, addressLevel1Name?: string) => {
    const { lob, outletId } = scope();
    const filters = {
      distributorCode: 'TVQ',
      addressLevel1Name: addressLevel1Name ?? '',
      lob,
      category,
      status: true,
    };
    return `${pathPiece(outletId)}/vehicleTaxCharges${query(filters)}`;
  }),
  asTaxChargeDiscount,
  'Error in Fetching TAX / CHARGES / DISCOUNTS Type',
);

export type TaxChargesDiscountDetails = {
  taxes: TaxChargeDiscountItem[];
  charges: TaxChargeDiscountItem[];
  discounts: TaxChargeDiscountItem[];
  /** The error message if one of the lists couldn't be loaded */
  fault?: string;
};

const { TAX, CHARGE, DISCOUNT } = Config.TAXESDISCOUNTSCHARGES;

/**
 * Loads all taxes, charges and discounts of the outlet. An item that is in several lists is kept only in the first one.
 * If a list can't be loaded, it stays empty and the user sees an error, because the total price would otherwise be
 * wrong without notice.
 */
export async function fetchTaxChargesDiscountDetails(): Promise<TaxChargesDiscountDetails> {
  let fault: string | undefined;
  const fetchCategory = async (
    flag: 'TAX_FIELDS' | 'CHARGES_FIELDS' | 'DISCOUNT_FIELDS',
    category: string,
  ) => {
    if (!isOn(flag)) return [];
    const result = await fetchTaxChargeDiscountList(category.toUpperCase());
    if (!result.error) return result.data ?? [];
    fault = result.message;
    toast.error(fault, { isAside: true });
    return [];
  };
  const [taxes, charges, discounts] = await Promise.all([
    fetchCategory('TAX_FIELDS', TAX),
    fetchCategory('CHARGES_FIELDS', CHARGE),
    fetchCategory('DISCOUNT_FIELDS', DISCOUNT),
  ]);
  const taken = new Set<string>();
  const notTaken = ({ _id }: OptionItem) => !taken.has(_id) && taken.add(_id);
  return {
    taxes: taxes.filter(notTaken),
    charges: charges.filter(notTaken),
    discounts: discounts.filter(notTaken),
    fault,
  };
}

/** Codes of the taxes, charges and discounts that are predefined for a vehicle. */
export type VehicleChargesMapping = {
  taxList: string[];
  chargeList: string[];
  discountList: string[];
};

const codes = asListOf(asId);

const asMapping = mapped(
  asRecord({
    taxCode: codes,
    vehicleTaxCode: codes,
    chargeCode: codes,
    vehicleChargeCode: codes,
    discountCode: codes,
    vehicleDiscountCode: codes,
  }),
  (row): VehicleChargesMapping => ({
    taxList: [...row.taxCode, ...row.vehicleTaxCode],
    chargeList: [...row.chargeCode, ...row.vehicleChargeCode],
    discountList: [...row.discountCode, ...row.vehicleDiscountCode],
  }),
);

const firstMapping = firstInData(asMapping);

/**
 * Loads the taxes, charges and discounts that are predefined for a vehicle. If there are none, the operation fails, and
 * `data` contains the response.
 */
export const fetchVehicleChargesMapping = mustAnswer(
  get('COMMON_MASTERS', 'GET_TEAM_LEADS', (modelCode: string, variantCode: string, salesType: string) => {
    const { lob, outletId } = scope();
    const vehicle = `models/${pathPiece(modelCode)}/variants/${pathPiece(variantCode)}`;
    const path = `${pathPiece(outletId)}/${vehicle}/salesTypes/${pathPiece(salesType)}/vehicleChargesMapping`;
    return path + query({ pageNumber: 1, pageSize: 10, lob });
  }),
  'Error in Fetching Vehicle Charges Mapping',
  { data: firstMapping, refuses: body => isRefused(body) || !firstMapping(body) },
);
