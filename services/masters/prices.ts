import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type OptionItem } from '@/core/values/selection';
import { type CommonMastersResponse } from '@/services/serviceResult';
import { fromBody, fromRows, options } from '@/services/shapes/mastersShapes';
import { get, pathPiece, query } from '@/services/shapes/requests';
import { scope } from './scope';

type SellingPriceRow = {
  sellingPriceDetails?: { price1?: number }[];
};

/** The base price of a configured vehicle; 0 when it has none. The caller hands in the whole query. */
export const fetchSellingPrice = fromRows(
  get('COMMON_MASTERS', 'SELLING_PRICE', (wholeQuery: string) => wholeQuery),
  ([row]: SellingPriceRow[]) => row?.sellingPriceDetails?.[0]?.price1 ?? 0,
  'Error in Fetching Selling Price',
);

// Taxes, charges and discounts

type TaxChargeDiscountRow = {
  code: string;
  name: string;
  value: number;
  valueType?: string;
  isTaxCalculationOnCharge?: boolean;
  valueModifiable?: boolean;
  category?: string;
  /** Who set it; several may set the same code. */
  definedBy?: string;
};

export type TaxChargeDiscountItem = OptionItem &
  Omit<TaxChargeDiscountRow, 'code' | 'name' | 'value'> & { actual_value: number };

const asTaxChargeDiscount = ({ code, name, value, ...row }: TaxChargeDiscountRow): TaxChargeDiscountItem => ({
  _id: row.definedBy ? `${code}-${row.definedBy}` : code,
  value: name,
  actual_value: value,
  valueType: row.valueType,
  isTaxCalculationOnCharge: row.isTaxCalculationOnCharge,
  valueModifiable: row.valueModifiable,
  category: row.category,
  definedBy: row.definedBy,
});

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
    if (!isFeatureEnabledGrowthBook(flag)) return [];
    const result = await fetchTaxChargeDiscountList(category.toUpperCase());
    if (!result.error) return result.data ?? [];
    fault = result.message;
    toast.error(fault);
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

type ChargesMappingRow = {
  taxCode?: string[];
  vehicleTaxCode?: string[];
  chargeCode?: string[];
  vehicleChargeCode?: string[];
  discountCode?: string[];
  vehicleDiscountCode?: string[];
};

/** Codes of the masters that apply to a vehicle from the start. */
export type VehicleChargesMapping = {
  taxList: string[];
  chargeList: string[];
  discountList: string[];
};

const joined = (...lists: (string[] | undefined)[]) => lists.flatMap(list => list ?? []);

const asMapping = (row: ChargesMappingRow): VehicleChargesMapping => ({
  taxList: joined(row.taxCode, row.vehicleTaxCode),
  chargeList: joined(row.chargeCode, row.vehicleChargeCode),
  discountList: joined(row.discountCode, row.vehicleDiscountCode),
});

export const fetchVehicleChargesMapping = fromBody(
  get('COMMON_MASTERS', 'GET_TEAM_LEADS', (modelCode: string, variantCode: string, salesType: string) => {
    const { lob, outletId } = scope();
    const vehicle = `models/${pathPiece(modelCode)}/variants/${pathPiece(variantCode)}`;
    const path = `${pathPiece(outletId)}/${vehicle}/salesTypes/${pathPiece(salesType)}/vehicleChargesMapping`;
    return path + query({ pageNumber: 1, pageSize: 10, lob });
  }),
  payload => Array.isArray(payload) && payload.length > 0,
  ({ data }: CommonMastersResponse<ChargesMappingRow[]>) => data?.[0] && asMapping(data[0]),
  'Error in Fetching Vehicle Charges Mapping',
);
