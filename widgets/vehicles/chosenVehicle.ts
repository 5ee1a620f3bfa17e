import { idOf, textOf } from '@/core/values/selection';
import { type VehicleChoice } from './vehicleChoice';

// A vehicle that is chosen in a form, in the words of the services

export const vehicleCodes = ({ modelValue, variantValue, colorValue }: VehicleChoice) => ({
  modelCode: idOf(modelValue),
  variantCode: idOf(variantValue),
  colorCode: idOf(colorValue),
});

/** As the records of leads and sales hold it */
export const vehicleFields = (vehicle: VehicleChoice | undefined) => ({
  model_code: idOf(vehicle?.modelValue),
  model: textOf(vehicle?.modelValue),
  variant_code: idOf(vehicle?.variantValue),
  variant: textOf(vehicle?.variantValue),
  color_code: idOf(vehicle?.colorValue),
  color: textOf(vehicle?.colorValue),
});
