import { idOf, type SelectionValue, textOf } from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { isStoredVehicle } from '@/widgets/vehicles/chosenVehicle';
import { isOtherMaker, isOtherModel } from '@/widgets/vehicles/exchangeVehicle';
import { chosenVins, typedVins } from './vehicleRules';
import { type VehicleDetailsType } from './vehicleState';

type Surroundings = {
  fields: FieldRules;
  record: StoredPrebooking | null;
  customer: CustomerInformationType;
};

const flag = (value: boolean) => (value ? 1 : 0);

/** Whether it is set aside for the customer, which is more than a reservation's number says. */
const hasUnit = (record: StoredPrebooking | null): record is StoredPrebooking =>
  !!record?.factory_order ||
  !!record?.vin_number_data?.length ||
  (!!record?.snp_order_number && !record.with_car_reservation);

/** The vehicle itself: a unit of the stock or one from the factory. */
function unitFields(
  vehicle: VehicleDetailsType,
  { fields, record, customer }: Surroundings,
): PrebookingFields {
  const { factoryOrder, customSNP, snpValue } = vehicle;
  if (fields.isShown('STOCK_DETAILS')) {
    // An order at the factory shows like a unit of the stock, until another one is chosen.
    const isOrdered = !!record?.factory_order && snpValue === record.snp_order_number;
    return {
      factory_order: factoryOrder || isOrdered,
      snp_order_number: factoryOrder ? customSNP : snpValue,
      vin_number_data: factoryOrder ? typedVins(vehicle, customer) : chosenVins(vehicle, customer),
    };
  }
  // Somebody who sees the stock has chosen it. Another vehicle must not go out with its VIN.
  if (!hasUnit(record)) return {};
  if (!isStoredVehicle(vehicle, record)) {
    return { factory_order: false, snp_order_number: '', vin_number_data: [] };
  }
  const { factory_order, snp_order_number, vin_number_data: stored = [] } = record;
  const kept = chosenVins({ vinValue: stored, storedVins: stored }, customer);
  return { factory_order, snp_order_number, vin_number_data: kept };
}

/** One field holds both the unit's SNP and the reservation's number; an empty number doesn't replace the SNP. */
function reservationFields(vehicle: VehicleDetailsType, unit: PrebookingFields, { isShown }: FieldRules) {
  const { withCarReservation, snpNumber } = vehicle;
  if (!isShown('WITH_CAR_RESERVATION_TOGGLE')) return {};
  return {
    with_car_reservation: flag(withCarReservation),
    ...(withCarReservation && (snpNumber || !unit.snp_order_number) && { snp_order_number: snpNumber }),
  } satisfies PrebookingFields;
}

function exchangeFields(vehicle: VehicleDetailsType, { isFieldPassForPayload: passes }: FieldRules) {
  const { exchangeManufactureOthers, exchangeModelOthers, exchangeVehicleYear } = vehicle;
  const maker = passes('EXCHANGE_MANUFACTURER', vehicle.exchangeManufactureValue);
  const model = passes('EXCHANGE_MODEL', vehicle.exchangeModelValue);
  return {
    ...(maker && pair('manufacturer', vehicle.exchangeManufactureValue)),
    ...(model && pair('old_model', vehicle.exchangeModelValue)),
    ...(passes('EXCHANGE_VARIANT', vehicle.exchangeVariantValue) &&
      pair('old_variant', vehicle.exchangeVariantValue)),
    ...(passes('EXCHANGE_COLOR', vehicle.exchangeColorValue) &&
      pair('old_color', vehicle.exchangeColorValue)),
    ...(passes('EXCHANGE_MAKE_YEAR', exchangeVehicleYear) && { old_make_year: exchangeVehicleYear }),
    ...(maker &&
      isOtherMaker(vehicle) &&
      passes('EXCHANGE_MANUFACTURER_OTHERS', exchangeManufactureOthers) && {
        old_model_manufacturer_other: exchangeManufactureOthers,
      }),
    ...(model &&
      isOtherModel(vehicle) &&
      passes('EXCHANGE_MODEL_OTHERS', exchangeModelOthers) && { old_model_name_other: exchangeModelOthers }),
  };
}

type Coded = 'model' | 'variant' | 'color' | 'manufacturer' | 'old_model' | 'old_variant' | 'old_color';

const pair = (name: Coded, value: SelectionValue | null): PrebookingFields => ({
  [name]: textOf(value),
  [`${name}_code`]: idOf(value),
});

/** The vehicle step's part of a pre-booking. */
export function generateVehicleDetailsPayload(
  vehicle: VehicleDetailsType,
  surroundings: Surroundings,
): PrebookingFields {
  const { fields } = surroundings;
  const { isShown, isFieldPassForPayload: passes } = fields;
  const unit = unitFields(vehicle, surroundings);
  return {
    ...(passes('MODEL', vehicle.modelValue) && pair('model', vehicle.modelValue)),
    ...(passes('VARIANT', vehicle.variantValue) && pair('variant', vehicle.variantValue)),
    ...(passes('COLOR', vehicle.colorValue) && pair('color', vehicle.colorValue)),
    ...unit,
    ...(passes('SALES_TYPE', vehicle.salesTypeValue) && {
      vehicle_sale_type_id: idOf(vehicle.salesTypeValue),
      vehicle_sale_type: textOf(vehicle.salesTypeValue),
    }),
    ...(isShown('WANT_TO_EXCHANGE_TOGGLE') && { want_to_exchange: flag(vehicle.wantToExchange) }),
    ...(vehicle.wantToExchange && exchangeFields(vehicle, fields)),
    ...reservationFields(vehicle, unit, fields),
    ...(isShown('SCRAPPING_PROGRAM_TOGGLE') && { scrapping_program: flag(vehicle.scrapingProgram) }),
    ...(isShown('SCRAP_OWN_CAR_TOGGLE') && { scrap_own_car: flag(vehicle.scrapYourOwnCar) }),
  };
}
