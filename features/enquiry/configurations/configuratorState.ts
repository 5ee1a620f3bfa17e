import { fieldReducer } from '@/core/screen/fieldReducer';
import { type VehicleConfiguration } from '@/services/content';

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

/** The vehicle that the customer has put together online, and the list to choose it from. */
export type ConfiguratorInformationType = typeof noConfiguration & {
  isEnquiryConfiguratorModalOpen: boolean;
  /** Asks whether another vehicle may drop the configuration */
  isDefaulConfigModalOpen: boolean;
  configutorData: VehicleConfiguration[];
  totalConfiguratorPage: number;
  currentConfiguratorPage: number;
};

const closedList = {
  isEnquiryConfiguratorModalOpen: false,
  configutorData: [],
  totalConfiguratorPage: 1,
  currentConfiguratorPage: 1,
};

export const createInitialConfiguratorInformation = (): ConfiguratorInformationType => ({
  ...noConfiguration,
  ...closedList,
  isDefaulConfigModalOpen: false,
});

export const configuratorInformationReducer = fieldReducer<ConfiguratorInformationType>()({
  ENQUIRY_CONFIGURATOR_MODAL_OPEN(next) {
    next.isEnquiryConfiguratorModalOpen = true;
  },
  ENQUIRY_CONFIGURATOR_MODAL_CLOSE(next) {
    Object.assign(next, closedList);
  },
  PREFILL_CONFIGURATION(next, value: Partial<typeof noConfiguration>) {
    Object.assign(next, value);
  },
  RESET_CONFIGURATION(next) {
    Object.assign(next, noConfiguration);
  },
});
