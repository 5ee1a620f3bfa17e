import { type StockUnit } from '@/core/store/app';
import { idOf, type SelectionValue } from '@/core/values/selection';
import { type VehicleDetailsType } from '@/features/prebookings/sections/vehicle/vehicleState';
import { type VehicleStockVariant } from '@/services/masters/stock';

const differs = (value: SelectionValue | null, code: string) => !!idOf(value) && idOf(value) !== code;

/** Whether the chosen unit is of another model, variant or colour than the customer wants by now. */
export const isOtherUnit = ({ stockColorValue: unit, ...vehicle }: VehicleDetailsType) =>
  !!unit &&
  (differs(vehicle.modelValue, unit.modelCode) ||
    differs(vehicle.variantValue, unit.variantCode) ||
    differs(vehicle.colorValue, unit.colorCode));

/** The units of the chosen colour, as the stock has them now. */
export function unitsOf({ stockColorValue: chosen }: VehicleDetailsType, stock: VehicleStockVariant[]) {
  const variant = stock.find(({ variantCode }) => variantCode === chosen?.variantCode);
  return variant?.colors?.find(({ colorCode }) => colorCode === chosen?.colorCode)?.vehicleStock ?? [];
}

/** Further vehicles of a company have the SNP of the first. Nobody gets one twice. */
export const vinsToAdd = (units: StockUnit[], snpValue: string, vinValue: string[]) =>
  units.filter(({ snp, vin }) => snp === snpValue && !vinValue.includes(vin)).map(({ vin }) => vin);
