import { type StockUnit } from '@/core/store/app';
import { idOf } from '@/core/values/selection';
import { type VehicleDetailsType } from '@/features/prebookings/sections/vehicle/vehicleState';
import { type VehicleStockVariant } from '@/services/masters/stock';
import { type ChosenStockColor } from '@/widgets/stock/StockDetails';
import { isOtherVehicle } from '@/widgets/vehicles/chosenVehicle';

/** Whether the chosen unit is of another model, variant or colour than the customer wants by now. */
export const isOtherUnit = ({ stockColorValue: unit, ...vehicle }: VehicleDetailsType) =>
  !!unit && isOtherVehicle(vehicle, unit);

/** The vehicle's colour among those in stock */
export function colorInStock(
  { variantValue, colorValue }: VehicleDetailsType,
  stock: VehicleStockVariant[],
): ChosenStockColor | null {
  const variant = stock.find(({ variantCode }) => variantCode === idOf(variantValue));
  const color = variant?.colors?.find(({ colorCode }) => colorCode === idOf(colorValue));
  if (!variant || !color) return null;
  const { variantCode, variantName, modelCode, modelName } = variant;
  return { ...color, variantCode, variantName, modelCode, modelName };
}

/** The units of the chosen colour, as the stock has them now. */
export function unitsOf({ stockColorValue: chosen }: VehicleDetailsType, stock: VehicleStockVariant[]) {
  const variant = stock.find(({ variantCode }) => variantCode === chosen?.variantCode);
  return variant?.colors?.find(({ colorCode }) => colorCode === chosen?.colorCode)?.vehicleStock ?? [];
}

/** Further vehicles of a company have the SNP of the first. Nobody gets one twice. */
export const vinsToAdd = (units: StockUnit[], snpValue: string, vinValue: string[]) =>
  units.filter(({ snp, vin }) => snp === snpValue && !vinValue.includes(vin)).map(({ vin }) => vin);
