import { type OldVehicleFields, type VehicleFields } from '@/core/enquiry/enquiryFields';
import { Config } from '@/core/settings/config';
import { isOn } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { vehicleFields } from '@/widgets/vehicles/chosenVehicle';
import { isOtherMaker, isOtherModel } from '@/widgets/vehicles/exchangeVehicle';
import { modelOtherDropDownValue } from '@/widgets/vehicles/vehicleLists';
import { isBuyBack } from './vehicleStepRules';
import { type VehicleInformationType } from './vehicleStepState';

/** What the customer wants to buy, and what they have. */
export function generateVehicleInformationPayload(vehicle: VehicleInformationType): VehicleFields {
  const [first, second, third] = vehicle.vehiclePreference;
  const firstTimeBuyer = idOf(vehicle.firstTimeKarvonBuyerValue);
  const isExchange = idOf(vehicle.buyerTypeValue) === Config.BUYER_TYPE_EXCHANGE_ID;
  return {
    ...vehicleFields(first),
    // The back end keeps what a body leaves out: these can be taken back.
    model_secondary_preference_code: idOf(second?.modelValue) ?? null,
    model_secondary_preference: textOf(second?.modelValue) ?? null,
    variant_secondary_preference_code: idOf(second?.variantValue) ?? null,
    variant_secondary_preference: textOf(second?.variantValue) ?? null,
    color_secondary_preference_code: idOf(second?.colorValue) ?? null,
    color_secondary_preference: textOf(second?.colorValue) ?? null,
    model_third_preference_code: idOf(third?.modelValue) ?? null,
    model_third_preference: textOf(third?.modelValue) ?? null,
    variant_third_preference_code: idOf(third?.variantValue) ?? null,
    variant_third_preference: textOf(third?.variantValue) ?? null,
    color_third_preference_code: idOf(third?.colorValue) ?? null,
    color_third_preference: textOf(third?.colorValue) ?? null,

    ...(firstTimeBuyer && {
      existing_karvon_customer: firstTimeBuyer === Config.FIRST_TIME_BUYER_VALUE_NO_VALUE._id ? 1 : 0,
    }),
    buyer_type_id: idOf(vehicle.buyerTypeValue),
    buyer_type: textOf(vehicle.buyerTypeValue),
    want_to_exchange: isExchange ? 1 : 0,
    ...((isExchange || isBuyBack(vehicle)) && oldVehicleFields(vehicle)),
    ...namesOfOthers(vehicle),
    ...(isOn('SCRAPPING_PROGRAM') && {
      scrapping_program: vehicle.scrappingProgram ? 1 : 0,
      scrap_own_car: vehicle.scrapOwnCar ? 1 : 0,
    }),
    ...(isOn('FINANCE_TYPE') && {
      payment_mode_id: idOf(vehicle.financeType),
      payment_mode: textOf(vehicle.financeType),
    }),
  };
}

const oldVehicleFields = (vehicle: VehicleInformationType): VehicleFields => ({
  manufacturer_code: idOf(vehicle.exchangeManufactureValue),
  manufacturer: textOf(vehicle.exchangeManufactureValue),
  old_model_code: idOf(vehicle.exchangeModelValue),
  old_model: textOf(vehicle.exchangeModelValue),
  old_variant_code: idOf(vehicle.exchangeVariantValue),
  old_variant: textOf(vehicle.exchangeVariantValue),
  old_color_code: idOf(vehicle.exchangeColorValue),
  old_color: textOf(vehicle.exchangeColorValue),
  old_vehical_year: vehicle.exchangeVehicleYear,
  old_vehical_running_km: vehicle.exchangeVehicleKm,
  old_car_registration_number: vehicle.exchangeVehicleRegistrationNumber,
});

/** Typed names: without a listed maker there is no listed model either. */
function namesOfOthers(vehicle: VehicleInformationType): OldVehicleFields {
  if (!isOtherMaker(vehicle) && !isOtherModel(vehicle)) return {};
  const { _id, value } = modelOtherDropDownValue();
  return {
    ...(isOtherMaker(vehicle) && { old_model_manufacturer_other: vehicle.exchangeManufactureOthers }),
    old_model_code: _id,
    old_model: value,
    old_model_name_other: vehicle.exchangeModelOthers,
  };
}
