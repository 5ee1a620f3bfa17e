import { convertToSelectedList, idOf, type SelectionValue, textOf } from '@/core/values/selection';
import { variantOption } from '@/services/shapes/options';
import { selectionOf } from '@/widgets/dropdowns/selectionRules';
import { type VehicleChoice } from './vehicleChoice';

// Converts a vehicle that is chosen in a form to the fields that the services use, and back

export const vehicleCodes = ({ modelValue, variantValue, colorValue }: VehicleChoice) => ({
  modelCode: idOf(modelValue),
  variantCode: idOf(variantValue),
  colorCode: idOf(colorValue),
});

/**
 * Tells whether a vehicle differs from the one with these codes. A model, variant or colour that is missing on either
 * side is ignored.
 */
export function isOtherVehicle(vehicle: VehicleChoice, codes: ReturnType<typeof vehicleCodes>) {
  const { modelCode, variantCode, colorCode } = vehicleCodes(vehicle);
  const differs = (one?: string, other?: string) => !!one && !!other && one !== other;
  return (
    differs(modelCode, codes.modelCode) ||
    differs(variantCode, codes.variantCode) ||
    differs(colorCode, codes.colorCode)
  );
}

/** Returns a chosen vehicle as the fields that leads and sales store */
export const vehicleFields = (vehicle: VehicleChoice | undefined) => ({
  model_code: idOf(vehicle?.modelValue),
  model: textOf(vehicle?.modelValue),
  variant_code: idOf(vehicle?.variantValue),
  variant: textOf(vehicle?.variantValue),
  color_code: idOf(vehicle?.colorValue),
  color: textOf(vehicle?.colorValue),
});

type StoredVehicle = {
  model_code?: string;
  model?: string;
  variant_code?: string;
  variant?: string;
  color_code?: string;
  color?: string;
};

/**
 * Returns the codes of a record's vehicle. Unlike a form's choice, they include a variant or colour whose name is
 * missing because its list no longer contains it.
 */
export const storedVehicleCodes = ({ model_code, variant_code, color_code }: StoredVehicle) => ({
  modelCode: model_code,
  variantCode: variant_code,
  colorCode: color_code,
});

/** Returns the variant of a stored record as a choice, with the same text as in the list of variants. */
export const storedVariant = (code?: string | null, name?: string | null): SelectionValue | null =>
  code && name ? selectionOf([variantOption({ code, name })]) : null;

/**
 * Converts the vehicle of a stored record to a form's choice. The lists of models, variants and colours to choose from
 * must still be loaded.
 */
export function storedVehicleChoice(record: StoredVehicle): VehicleChoice {
  const modelValue = convertToSelectedList(record.model_code, record.model);
  const variantValue = modelValue && storedVariant(record.variant_code, record.variant);
  return {
    modelValue,
    variantList: modelValue ? undefined : [],
    variantValue,
    colorList: variantValue ? undefined : [],
    colorValue: variantValue && convertToSelectedList(record.color_code, record.color),
  };
}

/** Tells whether a form still contains the vehicle of the stored record. */
export function isStoredVehicle(vehicle: VehicleChoice, record: StoredVehicle): boolean {
  const stored = storedVehicleChoice(record);
  const levels = ['modelValue', 'variantValue', 'colorValue'] as const;
  return levels.every(level => idOf(vehicle[level]) === idOf(stored[level]));
}
