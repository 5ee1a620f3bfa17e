import { isAxiosError } from 'axios';
import { wallClockText } from '@/core/dates/dates';
import { toast } from '@/core/screen/toast';
import { memberOf } from '@/core/values/outsideValues';
import { idOf } from '@/core/values/selection';
import {
  fetchSellingPrice,
  fetchTaxChargesDiscountDetails,
  fetchVehicleChargesMapping,
  type TaxChargeDiscountItem,
} from '@/services/masters/prices';
import { scope } from '@/services/masters/scope';
import { isRefused, type ServiceResult } from '@/services/serviceResult';
import { query } from '@/services/shapes/requests';
import { type ReportError } from '@/widgets/form/options';
import { type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';
import { type AppliedRows, type PriceMasters, rowsOf } from './priceRows';

/** The sales type and the codes of a vehicle. Together they determine the vehicle's price. */
export type PricedVehicle = { salesType?: string; model?: string; variant?: string; color?: string };

/** Returns the codes that determine the price of the vehicle that is chosen in a form. */
export const pricedVehicle = (
  { modelValue, variantValue, colorValue }: VehicleChoice,
  salesType: string | undefined,
): PricedVehicle => ({
  salesType,
  model: idOf(modelValue),
  variant: idOf(variantValue),
  color: idOf(colorValue),
});

/** Loads the taxes, charges and discounts that can be chosen for a price. Returns whether all of them were loaded. */
export async function loadPriceMasters(
  take: (masters: PriceMasters) => void,
  reportError: ReportError,
): Promise<boolean> {
  const { taxes, charges, discounts, fault } = await fetchTaxChargesDiscountDetails();
  take({ taxList: taxes, chargesList: charges, discountList: discounts });
  toast.leaveToPage(fault);
  if (fault) reportError(fault);
  return !fault;
}

/** Looks up the base price. Returns 0 while one of the codes is missing. */
export async function lookUpBasePrice({
  salesType,
  model,
  variant,
  color,
}: PricedVehicle): Promise<ServiceResult<number>> {
  if (!salesType || !model || !variant || !color) return { error: false, data: 0 };
  const now = wallClockText(undefined, true);
  const { lob, outletId } = scope();
  return fetchSellingPrice(
    query({
      salesType,
      modelCode: model,
      variantCode: variant,
      colorCode: color,
      startDate: now,
      endDate: now,
      countryCode: 'IDN',
      dealerCode: outletId,
      lob,
    }),
  );
}

/**
 * Tells whether a failure only means that no taxes, charges and discounts are defined for the vehicle. In that case,
 * the service responds with 404 or without any data.
 */
const isWithoutMapping = (failure: unknown) =>
  isAxiosError(failure)
    ? failure.response?.status === 404
    : !(failure instanceof Error) && !isRefused(memberOf(failure, 'data'));

/**
 * Tells whether a tax, charge or discount has the given code. Its id can also contain who defined it, for example
 * "OFF-DEALER" for the code "OFF".
 */
const hasCode = ({ _id, definedBy }: TaxChargeDiscountItem, code: string) =>
  (definedBy ? _id.split(`-${definedBy}`)[0] : _id) === code;

/**
 * Looks up the taxes, charges and discounts that are predefined for a vehicle. Returns no data if there are none, or
 * while a code is missing.
 */
export async function lookUpPredefinedRows(
  { salesType, model, variant, color }: PricedVehicle,
  masters: PriceMasters,
): Promise<ServiceResult<AppliedRows>> {
  if (!salesType || !model || !variant || !color) return { error: false };
  const mapping = await fetchVehicleChargesMapping(model, variant, salesType);
  if (mapping.error) return isWithoutMapping(mapping.data) ? { error: false } : mapping;
  const rows = (codes: string[] = [], list: TaxChargeDiscountItem[]) =>
    codes.flatMap(code => rowsOf(list.filter(master => hasCode(master, code))));
  return {
    error: false,
    data: {
      appliedTaxes: rows(mapping.data?.taxList, masters.taxList),
      appliedCharges: rows(mapping.data?.chargeList, masters.chargesList),
      appliedDiscounts: rows(mapping.data?.discountList, masters.discountList),
    },
  };
}
