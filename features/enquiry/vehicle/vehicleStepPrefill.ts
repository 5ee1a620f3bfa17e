import { type ConfigurationFields, type VehicleFields } from '@/core/enquiry/enquiryFields';
import { type OptionItem, selectSingleDataFromDropDownList, storedSelection } from '@/core/values/selection';
import { type VehicleConfiguration } from '@/services/content';
import { storedVariant } from '@/widgets/vehicles/chosenVehicle';
import { defaultVehiclePreferenceValue } from '@/widgets/vehicles/vehicleChoice';
import { type VehicleInformationType, type VehiclePreference } from './vehicleStepState';

type Pair = [code: string | null | undefined, name: string | null | undefined];

export function preferenceFrom(
  models: OptionItem[] | undefined,
  [modelCode, model]: Pair,
  variant: Pair,
  color: Pair,
): VehiclePreference {
  const modelValue = storedSelection(models, modelCode, model);
  if (!modelValue) return { ...defaultVehiclePreferenceValue };
  return {
    modelValue,
    variantList: undefined,
    variantValue: storedVariant(...variant),
    colorList: variant[0] ? undefined : [],
    colorValue: storedSelection([], ...color),
  };
}

/**
 * Returns the preferred vehicles of a record. If there is a third vehicle but no second one, the second row stays
 * empty, otherwise the third vehicle would be saved as the second.
 */
function preferencesFrom(record: VehicleFields, models: OptionItem[] | undefined): VehiclePreference[] {
  const first = preferenceFrom(
    models,
    [record.model_code, record.model],
    [record.variant_code, record.variant],
    [record.color_code, record.color],
  );
  const second = preferenceFrom(
    models,
    [record.model_secondary_preference_code, record.model_secondary_preference],
    [record.variant_secondary_preference_code, record.variant_secondary_preference],
    [record.color_secondary_preference_code, record.color_secondary_preference],
  );
  const third = preferenceFrom(
    models,
    [record.model_third_preference_code, record.model_third_preference],
    [record.variant_third_preference_code, record.variant_third_preference],
    [record.color_third_preference_code, record.color_third_preference],
  );
  if (third.modelValue) return [first, second, third];
  return second.modelValue ? [first, second] : [first];
}

/**
 * Converts a record's vehicles into the values of the vehicle step. The lists that depend on these vehicles must be
 * loaded afterwards.
 */
export function vehicleInformationFrom(
  record: VehicleFields,
  lists: VehicleInformationType,
): Partial<VehicleInformationType> {
  const firstTimeAnswer = record.existing_karvon_customer?.toString();
  return {
    vehiclePreference: preferencesFrom(record, lists.modelList),
    buyerTypeValue: storedSelection(lists.buyerTypeList, record.buyer_type_id, record.buyer_type),
    firstTimeKarvonBuyerValue:
      selectSingleDataFromDropDownList(lists.firstTimeKarvonBuyerList, firstTimeAnswer) ?? null,
    financeType: storedSelection(lists.financeTypeList, record.payment_mode_id, record.payment_mode),
    exchangeManufactureValue: storedSelection(
      lists.exchangeManufactureList,
      record.manufacturer_code,
      record.manufacturer,
    ),
    exchangeManufactureOthers: record.old_model_manufacturer_other ?? '',
    exchangeModelValue: storedSelection([], record.old_model_code, record.old_model),
    exchangeModelOthers: record.old_model_name_other ?? '',
    exchangeVariantValue: storedVariant(record.old_variant_code, record.old_variant),
    exchangeColorValue: storedSelection([], record.old_color_code, record.old_color),
    exchangeVehicleYear: record.old_vehical_year ?? '',
    exchangeVehicleKm: record.old_vehical_running_km ?? '',
    exchangeVehicleRegistrationNumber: record.old_car_registration_number ?? '',
    scrappingProgram: record.scrapping_program === 1,
    scrapOwnCar: record.scrap_own_car === 1,
  };
}

/** Converts the online configuration that is stored with an enquiry to the wizard's fields. */
export const configurationFrom = (record: ConfigurationFields) => ({
  configModal: record.config_model ?? '',
  configModelCode: record.config_model_code ?? '',
  configVariant: record.config_variant ?? '',
  configVariantCode: record.config_variant_code ?? '',
  configColor: record.config_color ?? '',
  configColorCode: record.config_color_code ?? '',
  configId: record.config_id ?? '',
  configSubmittedOn: record.config_submitted_on ?? '',
  configPdfPath: record.config_pdf_path ?? '',
});

/** Converts one of the customer's online configurations to the wizard's fields. */
export const boundTo = (configuration: VehicleConfiguration) => ({
  configModal: configuration.model_name,
  configModelCode: configuration.model_code,
  configVariant: configuration.variant_name,
  configVariantCode: configuration.variant_code,
  configColor: configuration.color_name,
  configColorCode: configuration.color_code,
  configId: configuration.config_id,
  configSubmittedOn: configuration.submission_date,
  configPdfPath: configuration.pdf,
});
