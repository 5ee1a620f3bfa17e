import { emptied } from '@/core/enquiry/recordMerge';
import { type PrebookingField } from '@/core/settings/switchKeys';
import { idOf, type SelectionValue, textOf } from '@/core/values/selection';
import { type CustomerInformationType } from '@/features/prebookings/sections/customer/customerState';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { numbersOfUnit } from '@/features/prebookings/stockUnit';
import { type PrebookingEntry } from '@/features/prebookings/wizard/entry';
import { type PrebookingFields, priceFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { isOtherVehicle, isStoredVehicle, storedVehicleCodes } from '@/widgets/vehicles/chosenVehicle';
import { isOtherMaker, isOtherModel } from '@/widgets/vehicles/exchangeVehicle';
import { chosenVins, typedVins } from './vehicleRules';
import { type VehicleDetailsType } from './vehicleState';

type Surroundings = Pick<PrebookingEntry, 'fields' | 'stockUnit'> & {
  record: StoredPrebooking | null;
  customer: CustomerInformationType;
};

const flag = (value: boolean) => (value ? 1 : 0);

/**
 * Tells whether a car from the stock or the factory is set aside for the customer. If there is a reservation,
 * `snp_order_number` doesn't prove this, because it may contain the reservation number instead of a car's SNP.
 */
const hasUnit = (record: StoredPrebooking | null): record is StoredPrebooking =>
  !!record?.factory_order ||
  !!record?.vin_number_data?.length ||
  (!!record?.snp_order_number && !record.with_car_reservation);

/** Returns the numbers (SNP and VINs) of the customer's cars, and whether they are ordered at the factory. */
function unitFields(
  vehicle: VehicleDetailsType,
  { fields, record, customer, stockUnit }: Surroundings,
): PrebookingFields {
  const { factoryOrder, customSNP, snpValue } = vehicle;
  if (fields.isShown('STOCK_DETAILS')) {
    // The form shows a stored factory order like a car from the stock. It stays a factory order until another car is
    // chosen.
    const isOrdered = !!record?.factory_order && snpValue === record.snp_order_number;
    return {
      factory_order: factoryOrder || isOrdered,
      snp_order_number: factoryOrder ? customSNP : snpValue,
      vin_number_data: factoryOrder ? typedVins(vehicle, customer) : chosenVins(vehicle, customer),
    };
  }
  // The form doesn't show the stock, so the user can't choose another car there. Keep the car with which the form was
  // opened unless another model, variant or colour is chosen: that vehicle must not get the VIN of this car.
  if (!record) return numbersOfUnit(stockUnit, vehicle);
  if (isOtherVehicle(vehicle, storedVehicleCodes(record))) {
    return { factory_order: false, snp_order_number: '', vin_number_data: [] };
  }
  if (!hasUnit(record)) return {};
  const { factory_order, snp_order_number, vin_number_data: stored = [] } = record;
  const kept = chosenVins({ vinValue: stored, storedVins: stored }, customer);
  return { factory_order, snp_order_number, vin_number_data: kept };
}

/**
 * Returns the reservation's fields. The SNP of the car and the reservation number are both stored in
 * `snp_order_number`, so an empty reservation number must not overwrite the SNP. If the stored reservation is removed
 * and there is no car, the number was that of the reservation, so it is emptied.
 */
function reservationFields(
  { withCarReservation, snpNumber }: VehicleDetailsType,
  unit: PrebookingFields,
  { fields, record }: Surroundings,
) {
  if (!fields.isShown('WITH_CAR_RESERVATION_TOGGLE')) return {};
  const isRemoved = !withCarReservation && record?.with_car_reservation === 1;
  return {
    with_car_reservation: flag(withCarReservation),
    ...(withCarReservation && (snpNumber || !unit.snp_order_number) && { snp_order_number: snpNumber }),
    ...(isRemoved && !hasUnit({ ...record, ...unit }) && { snp_order_number: '' }),
  } satisfies PrebookingFields;
}

type Coded = 'model' | 'variant' | 'color' | 'manufacturer' | 'old_model' | 'old_variant' | 'old_color';

/** Returns the vehicle step's fields for the request. */
export function generateVehicleDetailsPayload(
  vehicle: VehicleDetailsType,
  surroundings: Surroundings,
): WrittenPrebooking {
  const { fields, record } = surroundings;
  const { isShown, valueOf } = fields;

  const choice = (name: Coded, field: PrebookingField, value: SelectionValue | null): WrittenPrebooking => ({
    [name]: valueOf(field, textOf(value)),
    [`${name}_code`]: valueOf(field, idOf(value)),
  });

  const unit = unitFields(vehicle, surroundings);
  const exchange: WrittenPrebooking = {
    ...choice('manufacturer', 'EXCHANGE_MANUFACTURER', vehicle.exchangeManufactureValue),
    ...choice('old_model', 'EXCHANGE_MODEL', vehicle.exchangeModelValue),
    ...choice('old_variant', 'EXCHANGE_VARIANT', vehicle.exchangeVariantValue),
    ...choice('old_color', 'EXCHANGE_COLOR', vehicle.exchangeColorValue),
    old_make_year: valueOf('EXCHANGE_MAKE_YEAR', vehicle.exchangeVehicleYear),
    old_model_manufacturer_other: isOtherMaker(vehicle)
      ? valueOf('EXCHANGE_MANUFACTURER_OTHERS', vehicle.exchangeManufactureOthers)
      : null,
    old_model_name_other: isOtherModel(vehicle)
      ? valueOf('EXCHANGE_MODEL_OTHERS', vehicle.exchangeModelOthers)
      : null,
  };
  return {
    // Another vehicle has another price, so the stored price is cleared even if no step shows it.
    ...(record && !isStoredVehicle(vehicle, record) && emptied(priceFields)),
    ...choice('model', 'MODEL', vehicle.modelValue),
    ...choice('variant', 'VARIANT', vehicle.variantValue),
    ...choice('color', 'COLOR', vehicle.colorValue),
    ...unit,
    vehicle_sale_type_id: valueOf('SALES_TYPE', idOf(vehicle.salesTypeValue)),
    vehicle_sale_type: valueOf('SALES_TYPE', textOf(vehicle.salesTypeValue)),
    ...(isShown('WANT_TO_EXCHANGE_TOGGLE') && { want_to_exchange: flag(vehicle.wantToExchange) }),
    ...(vehicle.wantToExchange ? exchange : emptied(exchange)),
    ...reservationFields(vehicle, unit, surroundings),
    ...(isShown('SCRAPPING_PROGRAM_TOGGLE') && { scrapping_program: flag(vehicle.scrapingProgram) }),
    ...(isShown('SCRAP_OWN_CAR_TOGGLE') && { scrap_own_car: flag(vehicle.scrapYourOwnCar) }),
  };
}
