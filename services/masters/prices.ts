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

/** The base price of a configured vehicle; 0 when it has none. The caller hands in the whole query. */
export const fetchSellingPrice = async (wholeQuery: string): Promise<ServiceResult<number>> =>
  readableValue(await askForSellingPrice(wholeQuery), price => price);

// Taxes, charges and discounts

const priceRules = {
  valueType: asText,
  isTaxCalculationOnCharge: asFlag,
  valueModifiable: asFlag,
  category: asText,
  /** Who set it; several may set the same code. */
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
  /** Why a list is missing */
  fault?: string;
};

const { TAX, CHARGE, DISCOUNT } = Config.TAXESDISCOUNTSCHARGES;

/**
 * All masters of the outlet. One that is known under two categories counts for the first of tax, charge and discount.
 * A list that can't be had is empty, and says so: the totals would otherwise be too low without notice.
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

/** Codes of the masters that apply to a vehicle from the start. */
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

/** A vehicle for which nothing is laid down is a failure, too; its `data` tells. */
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
