import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { loadOptions } from '@/widgets/form/options';
import { getColorList, getVariantList } from './vehicleLists';

/** A vehicle that is chosen from model to colour. A list is undefined while it is on its way. */
export type VehicleChoice = {
  modelValue: SelectionValue | null;
  variantList?: OptionItem[];
  variantValue: SelectionValue | null;
  colorList?: OptionItem[];
  colorValue: SelectionValue | null;
};

export const defaultVehiclePreferenceValue: VehicleChoice = {
  modelValue: null,
  variantList: [],
  variantValue: null,
  colorList: [],
  colorValue: null,
};

export type VehicleChoiceType = 'MODEL_VALUE' | 'VARIANT_VALUE' | 'COLOR_VALUE';

/**
 * What a choice does to one of a form's vehicles: it shows at once and empties what hangs on it; the next list follows.
 * The vehicle may have moved or gone by then, so it is known by the choice that it holds.
 */
export function vehicleCascade<Vehicle extends VehicleChoice>(
  read: () => Vehicle[],
  write: (vehicles: Vehicle[]) => void,
) {
  const change = (isMeant: (vehicle: Vehicle) => boolean, fields: Partial<VehicleChoice>) =>
    write(read().map(vehicle => (isMeant(vehicle) ? { ...vehicle, ...fields } : vehicle)));

  async function loadVariants(modelValue: SelectionValue | null): Promise<boolean> {
    const modelCode = idOf(modelValue);
    if (!modelCode) return true;
    const holdsIt = (each: Vehicle) => each.modelValue === modelValue;
    return loadOptions(
      getVariantList({ modelCode }),
      list => change(holdsIt, { variantList: list }),
      () => read().some(holdsIt),
    );
  }

  async function loadColors(
    modelValue: SelectionValue | null,
    variantValue: SelectionValue | null,
  ): Promise<boolean> {
    const modelCode = idOf(modelValue);
    const variantCode = idOf(variantValue);
    if (!modelCode || !variantCode) return true;
    const holdsIt = (each: Vehicle) => each.variantValue === variantValue;
    return loadOptions(
      getColorList(modelCode, variantCode),
      list => change(holdsIt, { colorList: list }),
      () => read().some(holdsIt),
    );
  }

  return {
    async MODEL_VALUE(vehicle: Vehicle, modelValue: SelectionValue | null) {
      const variantList = idOf(modelValue) ? undefined : [];
      change(each => each === vehicle, { ...defaultVehiclePreferenceValue, modelValue, variantList });
      return loadVariants(modelValue);
    },

    async VARIANT_VALUE(vehicle: Vehicle, variantValue: SelectionValue | null) {
      const colorList = idOf(vehicle.modelValue) && idOf(variantValue) ? undefined : [];
      change(each => each === vehicle, { variantValue, colorValue: null, colorList });
      return loadColors(vehicle.modelValue, variantValue);
    },

    async COLOR_VALUE(vehicle: Vehicle, colorValue: SelectionValue | null) {
      change(each => each === vehicle, { colorValue });
      return true;
    },

    /** What else could be chosen for vehicles that a record brought. Answers whether all of it is there. */
    async loadLists(): Promise<boolean> {
      const results = await Promise.all(
        read().flatMap(({ modelValue, variantValue }) => [
          loadVariants(modelValue),
          loadColors(modelValue, variantValue),
        ]),
      );
      return results.every(Boolean);
    },
  };
}
