import { idOf, type OptionItem, type SelectionValue } from '@/core/values/selection';
import { type Renew } from '@/widgets/form/formLists';
import { loadOptions, type ReportError } from '@/widgets/form/options';
import { getColorList, getVariantList } from './vehicleLists';

/** A vehicle that is chosen step by step, from the model to the colour. A list is undefined while it is loading. */
export type VehicleChoice = {
  modelValue: SelectionValue | null;
  variantList: OptionItem[] | undefined;
  variantValue: SelectionValue | null;
  colorList: OptionItem[] | undefined;
  colorValue: SelectionValue | null;
};

export const defaultVehiclePreferenceValue: VehicleChoice = {
  modelValue: null,
  variantList: [],
  variantValue: null,
  colorList: [],
  colorValue: null,
};

/** Used by the reducer of a form's section with one vehicle. A new choice clears the fields that depend on it. */
export const vehicleChoiceEffects = {
  MODEL_VALUE(next: VehicleChoice, modelValue: SelectionValue | null) {
    Object.assign(next, defaultVehiclePreferenceValue, { modelValue });
  },
  VARIANT_VALUE(next: VehicleChoice, variantValue: SelectionValue | null) {
    Object.assign(next, { variantValue, colorList: [], colorValue: null });
  },
};

export type VehicleChoiceType = 'MODEL_VALUE' | 'VARIANT_VALUE' | 'COLOR_VALUE';

/**
 * Handles the choice of a model, variant or colour for one of a form's vehicles: shows the choice, clears the fields
 * that depend on it, and loads the next list. While the list is loading, the user may move or remove the vehicle, so
 * the vehicle is found again by its choice. Pass `renew` of the form's lists (`createFormLists`), so that the form's
 * page shows a notice if a list is missing.
 */
export function vehicleCascade<Vehicle extends VehicleChoice>(
  read: () => Vehicle[],
  write: (vehicles: Vehicle[]) => void,
  renew: Renew,
) {
  const change = (isMeant: (vehicle: Vehicle) => boolean, fields: Partial<VehicleChoice>) =>
    write(read().map(vehicle => (isMeant(vehicle) ? { ...vehicle, ...fields } : vehicle)));

  async function loadVariants(reportError: ReportError, modelValue: SelectionValue | null): Promise<boolean> {
    const modelCode = idOf(modelValue);
    const holdsIt = (each: Vehicle) => each.modelValue === modelValue;
    const isWanted = () => read().some(holdsIt);
    if (!modelCode || !isWanted()) return true;
    return loadOptions(
      reportError,
      getVariantList({ modelCode }),
      list => change(holdsIt, { variantList: list }),
      isWanted,
    );
  }

  async function loadColors(
    reportError: ReportError,
    modelValue: SelectionValue | null,
    variantValue: SelectionValue | null,
  ): Promise<boolean> {
    const modelCode = idOf(modelValue);
    const variantCode = idOf(variantValue);
    const holdsIt = (each: Vehicle) => each.variantValue === variantValue;
    const isWanted = () => read().some(holdsIt);
    if (!modelCode || !variantCode || !isWanted()) return true;
    return loadOptions(
      reportError,
      getColorList(modelCode, variantCode),
      list => change(holdsIt, { colorList: list }),
      isWanted,
    );
  }

  return {
    MODEL_VALUE(vehicle: Vehicle, modelValue: SelectionValue | null) {
      const variantList = idOf(modelValue) ? undefined : [];
      change(each => each === vehicle, { ...defaultVehiclePreferenceValue, modelValue, variantList });
      if (!variantList) void renew(reportError => loadVariants(reportError, modelValue));
    },

    VARIANT_VALUE(vehicle: Vehicle, variantValue: SelectionValue | null) {
      const { modelValue } = vehicle;
      const colorList = idOf(modelValue) && idOf(variantValue) ? undefined : [];
      change(each => each === vehicle, { variantValue, colorValue: null, colorList });
      if (!colorList) void renew(reportError => loadColors(reportError, modelValue, variantValue));
    },

    COLOR_VALUE(vehicle: Vehicle, colorValue: SelectionValue | null) {
      change(each => each === vehicle, { colorValue });
    },

    /**
     * Loads the lists of variants and colours for vehicles that come from a stored record. Returns whether all lists
     * were loaded.
     */
    async loadLists(reportError: ReportError): Promise<boolean> {
      const results = await Promise.all(
        read().flatMap(({ modelValue, variantValue }) => [
          loadVariants(reportError, modelValue),
          loadColors(reportError, modelValue, variantValue),
        ]),
      );
      return results.every(Boolean);
    },
  };
}
