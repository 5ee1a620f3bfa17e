import { idOf } from '@/core/values/selection';
import { type Fault } from '@/widgets/form/passes';
import { type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

/** Returns what is missing in the choice of a vehicle. */
export const vehicleChoiceFaults = (
  vehicle: VehicleChoice,
  isRequired: (field: 'MODEL' | 'VARIANT' | 'COLOR') => boolean,
): Fault[] => [
  [
    isRequired('MODEL') && !idOf(vehicle.modelValue),
    'preBooking.vehicleDetails.errors.enterModel',
    'modelValue',
  ],
  [
    isRequired('VARIANT') && !idOf(vehicle.variantValue),
    'preBooking.vehicleDetails.errors.enterVariant',
    'variantValue',
  ],
  [
    isRequired('COLOR') && !idOf(vehicle.colorValue),
    'preBooking.vehicleDetails.errors.enterColor',
    'colorValue',
  ],
];
