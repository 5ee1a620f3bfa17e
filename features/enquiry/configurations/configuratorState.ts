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

/**
 * A choice that the user makes for one of the preferred vehicles: the kind of choice (such as the model), the chosen
 * value, and the vehicle's row.
 */
export type VehicleChange = { type: VehicleChoiceType; value: SelectionValue | null; row: number };

/** The online configuration that is linked to the enquiry, and all others that the customer has made. */
export type ConfiguratorInformationType = Omit<typeof noConfiguration, 'configSubmittedOn'> & {
  /** When the configuration was submitted. Sent back in the format in which it was received */
  configSubmittedOn: string | number;
  /** The configurations loaded so far */
  configutorData: VehicleConfiguration[];
  /** Number of configurations that the customer has */
  totalCount: number;
  /** A vehicle change that is applied only if the user agrees to remove the online configuration */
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
