import { type StockUnit } from '@/core/store/app';
import { idOf } from '@/core/values/selection';
import { type VehicleDetailsType } from '@/features/prebookings/sections/vehicle/vehicleState';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { type VehicleStockVariant } from '@/services/masters/stock';
import { type ChosenStockColor } from '@/widgets/stock/StockDetails';
import { isOtherVehicle } from '@/widgets/vehicles/chosenVehicle';

/** Tells whether the chosen car from the stock differs in model, variant or colour from the vehicle in the form. */
export const isOtherUnit = ({ stockColorValue: unit, ...vehicle }: VehicleDetailsType) =>
  !!unit && isOtherVehicle(vehicle, unit);

/** Finds the colour of the chosen vehicle in the stock. Returns null if no car in this colour is in stock. */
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

/** Returns the cars of the chosen colour that are currently in stock. */
export function unitsOf({ stockColorValue: chosen }: VehicleDetailsType, stock: VehicleStockVariant[]) {
  const variant = stock.find(({ variantCode }) => variantCode === chosen?.variantCode);
  return variant?.colors?.find(({ colorCode }) => colorCode === chosen?.colorCode)?.vehicleStock ?? [];
}

/** Tells whether this colour is the chosen one. Several variants can have the same colour. */
export const isChosenColor = (
  chosen: ChosenStockColor | null,
  { variantCode, colorCode }: Pick<ChosenStockColor, 'variantCode' | 'colorCode'>,
) => chosen?.variantCode === variantCode && chosen.colorCode === colorCode;

/**
 * Returns the cars from which the user can choose in the chosen colour. `sale` is the stored sale. Its own cars are
 * reserved, so the stock no longer lists them, but the customer can keep them.
 */
export function unitsOnOffer(
  chosen: ChosenStockColor | null,
  inStock: StockUnit[],
  sale: StoredPrebooking | null | undefined,
): StockUnit[] {
  const { variant_code: variantCode = '', color_code: colorCode = '', vin_number_data } = sale ?? {};
  const reserved = (isChosenColor(chosen, { variantCode, colorCode }) && vin_number_data) || [];
  const snp = sale?.snp_order_number ?? '';
  return [...reserved.map(vin => ({ snp, vin })), ...inStock.filter(({ vin }) => !reserved.includes(vin))];
}

/**
 * Returns the VINs that can be added for a company. They must have the SNP of the first vehicle, and not be chosen yet.
 */
export const vinsToAdd = (units: StockUnit[], snpValue: string, vinValue: string[]) =>
  units.filter(({ snp, vin }) => snp === snpValue && !vinValue.includes(vin)).map(({ vin }) => vin);
