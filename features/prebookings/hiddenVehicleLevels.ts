import { idOf } from '@/core/values/selection';
import { type VehicleChoice, type vehicleCascade } from '@/widgets/vehicles/vehicleChoice';

/**
 * If the form hides the variant or the colour, the user can't choose it. This function restores its original value when
 * the user returns to the vehicle with which the form was opened. Call this function whenever a vehicle is chosen.
 */
export function restoreHiddenLevels(
  read: () => VehicleChoice,
  choose: Pick<ReturnType<typeof vehicleCascade<VehicleChoice>>, 'VARIANT_VALUE' | 'COLOR_VALUE'>,
  first: VehicleChoice,
  isShown: (level: 'VARIANT' | 'COLOR') => boolean,
) {
  const isFirst = (level: 'modelValue' | 'variantValue') => idOf(read()[level]) === idOf(first[level]);
  if (!isFirst('modelValue')) return;
  if (!isShown('VARIANT') && !read().variantValue) choose.VARIANT_VALUE(read(), first.variantValue);
  if (!isShown('COLOR') && isFirst('variantValue')) choose.COLOR_VALUE(read(), first.colorValue);
}
