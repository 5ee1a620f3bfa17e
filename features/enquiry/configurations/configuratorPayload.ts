import { type ConfigurationFields } from '@/core/enquiry/enquiryFields';
import { isOn } from '@/core/settings/remoteSettings';
import { type ConfiguratorInformationType } from './configuratorState';

/** Returns the fields of the vehicle that the customer has configured online. They are empty texts if there is none. */
export const generateConfiguratorInformationPayload = (
  configuration: ConfiguratorInformationType,
): ConfigurationFields =>
  isOn('ENQUIRY_CONFIGURATOR')
    ? {
        config_model: configuration.configModal,
        config_model_code: configuration.configModelCode,
        config_variant: configuration.configVariant,
        config_variant_code: configuration.configVariantCode,
        config_color: configuration.configColor,
        config_color_code: configuration.configColorCode,
        config_id: configuration.configId,
        config_submitted_on: configuration.configSubmittedOn,
        config_pdf_path: configuration.configPdfPath,
      }
    : {};
