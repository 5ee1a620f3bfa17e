import { fieldReducer } from '@/core/screen/fieldReducer';
import { type OptionItem, type SelectionValue } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import {
  type ExchangeVehicleFields,
  exchangeEffects,
  initialExchangeVehicle,
} from '@/widgets/vehicles/exchangeVehicle';
import { defaultVehiclePreferenceValue, type VehicleChoice } from '@/widgets/vehicles/vehicleChoice';

export type VehiclePreference = VehicleChoice;

/**
 * The vehicles that the customer wants, and the vehicle that the customer has. A list is undefined while it is loading.
 */
export type VehicleInformationType = ExchangeVehicleFields & {
  modelList: OptionItem[] | undefined;
  /** One to three vehicles that the customer wants, in order of preference */
  vehiclePreference: VehiclePreference[];
  firstTimeKarvonBuyerList: OptionItem[];
  firstTimeKarvonBuyerValue: SelectionValue | null;
  buyerTypeList: OptionItem[] | undefined;
  buyerTypeValue: SelectionValue | null;
  financeTypeList: OptionItem[] | undefined;
  financeType: SelectionValue | null;
  exchangeVehicleKm: string;
  exchangeVehicleRegistrationNumber: string;
  scrappingProgram: boolean;
  scrapOwnCar: boolean;
};

export const createInitialVehicleInformation = (): VehicleInformationType => ({
  ...initialExchangeVehicle,
  modelList: undefined,
  vehiclePreference: [{ ...defaultVehiclePreferenceValue }],
  firstTimeKarvonBuyerList: [
    { _id: '0', value: t('common.actions.yes') },
    { _id: '1', value: t('common.actions.no') },
  ],
  firstTimeKarvonBuyerValue: null,
  buyerTypeList: undefined,
  buyerTypeValue: null,
  financeTypeList: undefined,
  financeType: null,
  exchangeVehicleKm: '',
  exchangeVehicleRegistrationNumber: '',
  scrappingProgram: false,
  scrapOwnCar: false,
});

export const vehicleInformationReducer = fieldReducer<VehicleInformationType>()({
  ...exchangeEffects,
  ADD_VEHICLE_PREFERENCE(next) {
    // Add a copy of the default vehicle. A changed vehicle's row is found by comparing objects, so two rows mustn't
    // contain the same object.
    next.vehiclePreference = [...next.vehiclePreference, { ...defaultVehiclePreferenceValue }];
  },
  DELETE_VEHICLE_PREFERENCE(next, row: number) {
    next.vehiclePreference = next.vehiclePreference.filter((_, index) => index !== row);
  },
});
