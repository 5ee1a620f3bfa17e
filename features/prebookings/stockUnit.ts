import { type VehicleStockDetails } from '@/core/store/app';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { isStoredVehicle } from '@/widgets/vehicles/chosenVehicle';
import { type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

const vehicleOf = (unit: VehicleStockDetails) => ({
  model_code: unit.modelCode,
  model: unit.modelName,
  variant_code: unit.variantCode,
  variant: unit.variantName,
  color_code: unit.colorCode,
  color: unit.colorName,
});

/**
 * If a form was opened for a car from the stock, returns the lead with this car's model, variant and colour instead of
 * those that the customer preferred.
 */
export const withVehicleOf = (unit: VehicleStockDetails | null, lead: EnquiryRecord): EnquiryRecord =>
  unit ? { ...lead, ...vehicleOf(unit) } : lead;

/**
 * Returns the numbers of the car for which a form was opened. Forms that hide the stock send them with a new sale,
 * otherwise the same car could be sold again. Another model, variant or colour must not get the VIN of this car.
 */
export const numbersOfUnit = (unit: VehicleStockDetails | null, vehicle: VehicleChoice): PrebookingFields =>
  unit && isStoredVehicle(vehicle, vehicleOf(unit))
    ? { snp_order_number: unit.snp, vin_number_data: [unit.vin] }
    : {};
