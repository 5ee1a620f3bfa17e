import { fieldReducer } from '@/core/screen/fieldReducer';

/** The vehicle that is bought, and the one given in exchange. */
export type VehicleDetailsType = { isLoading: boolean };

export const initialVehicleDetails: VehicleDetailsType = { isLoading: false };

export const vehicleDetailsReducer = fieldReducer<VehicleDetailsType>()({
  PREDEFINE_DATA(next, value: Partial<VehicleDetailsType>) {
    Object.assign(next, value);
  },
});
