import { fieldReducer } from '@/core/screen/fieldReducer';
import { type SelectionValue } from '@/core/values/selection';
import { type ConfigurationPage, type VehicleConfiguration } from '@/services/content';
import { type VehicleChoiceType } from '@/widgets/vehicles/vehicleChoice';

const noConfiguration = {
  configModal: '',
  configModelCode: '',
  configVariant: '',
  configVariantCode: '',
  configColor: '',
  configColorCode: '',
  configId: '',
  configSubmittedOn: '',
  configPdfPath: '',
};

/** A choice in the vehicle step: of what, in which preference. */
export type VehicleChange = { type: VehicleChoiceType; value: SelectionValue | null; row: number };

/** The vehicle that the customer has put together online, and those that they could have meant. */
export type ConfiguratorInformationType = Omit<typeof noConfiguration, 'configSubmittedOn'> & {
  /** Goes back as it came. */
  configSubmittedOn: string | number;
  /** The ones loaded so far */
  configutorData: VehicleConfiguration[];
  /** How many the customer has */
  totalCount: number;
  /** Waits for the answer whether it may drop the configuration */
  tempVehicleData: VehicleChange | null;
};

export const createInitialConfiguratorInformation = (): ConfiguratorInformationType => ({
  ...noConfiguration,
  configutorData: [],
  totalCount: 0,
  tempVehicleData: null,
});

export const configuratorInformationReducer = fieldReducer<ConfiguratorInformationType>()({
  SET_CONFIGUTOR_DATA(next, { list, totalCount }: ConfigurationPage) {
    next.configutorData = list;
    next.totalCount = totalCount;
  },
  RESET_CONFIGURATION(next) {
    Object.assign(next, noConfiguration);
  },
});
