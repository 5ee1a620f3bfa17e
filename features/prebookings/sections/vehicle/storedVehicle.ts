import { Config } from '@/core/settings/config';
import {
  convertToSelectedList,
  eachOnce,
  getPreferedModelList,
  type OptionItem,
  type SelectionValue,
} from '@/core/values/selection';
import { type FieldRules } from '@/features/prebookings/fieldRules';
import { type PrebookingSource, type StoredPrebooking } from '@/features/prebookings/source';
import { withVehicleOf } from '@/features/prebookings/stockUnit';
import { type PrebookingEntry } from '@/features/prebookings/wizard/entry';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { storedVariant, storedVehicleChoice } from '@/widgets/vehicles/chosenVehicle';
import { type StockChoice, type VehicleDetailsType } from './vehicleState';

// The form shows a stored vehicle with the codes and names from its record, because the lists of vehicles may no longer
// contain it.

/**
 * Returns the models to choose from. A stored vehicle's model is always among them, even if the customer now prefers
 * others.
 */
function offeredModels({ lead, record }: PrebookingSource, withPreferred: boolean): OptionItem[] {
  const own = record?.model_code && record.model ? [{ _id: record.model_code, value: record.model }] : [];
  return eachOnce([...own, ...(withPreferred ? getPreferedModelList(lead).selectedList : [])]);
}

/** Reads the customer's old vehicle. The lists that depend on its maker, model and variant still have to be loaded. */
const oldVehicleFrom = (record: EnquiryRecord | StoredPrebooking) => ({
  exchangeManufactureValue: convertToSelectedList(record.manufacturer_code, record.manufacturer),
  exchangeModelValue: convertToSelectedList(record.old_model_code, record.old_model),
  exchangeVariantValue: storedVariant(record.old_variant_code, record.old_variant),
  exchangeColorValue: convertToSelectedList(record.old_color_code, record.old_color),
});

/**
 * Returns the stock car that was chosen in a stored pre-booking. Its details are read from the pre-booking, because the
 * stock may no longer contain the car.
 */
function unitFrom(record: StoredPrebooking): Partial<StockChoice> {
  const snpValue = record.snp_order_number ?? '';
  const vinValue = record.vin_number_data ?? [];
  if (!snpValue && vinValue.length === 0) return {};
  return {
    snpValue,
    vinValue,
    storedVins: vinValue,
    stockColorValue: {
      modelCode: record.model_code ?? '',
      modelName: record.model ?? '',
      variantCode: record.variant_code ?? '',
      variantName: record.variant ?? '',
      colorCode: record.color_code ?? '',
      colorName: record.color ?? '',
    },
  };
}

/** Returns the car from the stock and the reservation number that are stored in the record. */
export const reservedFrom = (record: StoredPrebooking) => ({
  ...unitFrom(record),
  snpNumber: record.snp_order_number ?? '',
});

/**
 * Returns the vehicle that the customer wants to exchange. If the pre-booking doesn't say whether there is one, the
 * lead's answer is used.
 */
function exchangeFrom(record: StoredPrebooking, lead: EnquiryRecord) {
  const isAnswered = record.want_to_exchange !== undefined;
  const wantToExchange = isAnswered
    ? record.want_to_exchange === 1
    : lead.buyer_type_id === Config.BUYER_TYPE_EXCHANGE_ID;
  if (!wantToExchange) return { wantToExchange };
  const isKnown = isAnswered || !!record.manufacturer_code || !!record.old_model_code;
  return {
    wantToExchange,
    ...oldVehicleFrom(isKnown ? record : lead),
    exchangeManufactureOthers: record.old_model_manufacturer_other ?? '',
    exchangeModelOthers: record.old_model_name_other ?? '',
    exchangeVehicleYear: (isKnown ? record.old_make_year : lead.old_vehical_year) ?? '',
  };
}

const vehicleFromRecord = (record: StoredPrebooking, lead: EnquiryRecord, fields: FieldRules) => ({
  ...storedVehicleChoice(record),
  ...reservedFrom(record),
  ...exchangeFrom(record, lead),
  withCarReservation: record.with_car_reservation === 1 && fields.isShown('WITH_CAR_RESERVATION_TOGGLE'),
  scrapingProgram: record.scrapping_program === 1,
  scrapYourOwnCar: record.scrap_own_car === 1,
});

function vehicleFromLead(lead: EnquiryRecord, unit: PrebookingEntry['stockUnit']) {
  const wantToExchange = lead.buyer_type_id === Config.BUYER_TYPE_EXCHANGE_ID;
  return {
    ...storedVehicleChoice(lead),
    ...(unit && {
      stockColorValue: unit,
      snpVinNumberList: unit.vehicleStock,
      snpValue: unit.snp,
      vinValue: [unit.vin],
    }),
    wantToExchange,
    ...(wantToExchange && oldVehicleFrom(lead)),
    exchangeVehicleYear: lead.old_vehical_year ?? '',
    scrapingProgram: lead.scrapping_program === 1,
    scrapYourOwnCar: lead.scrap_own_car === 1,
  };
}

/**
 * Returns the vehicle with which the form starts. If the record has no sales type, the vehicle gets `onlySalesType`,
 * which is null if the form asks for the sales type.
 */
export function vehicleDetailsFrom(
  { lead: known, record }: PrebookingSource,
  { isEdit, stockUnit, fields, manner }: Pick<PrebookingEntry, 'isEdit' | 'stockUnit' | 'fields' | 'manner'>,
  onlySalesType: SelectionValue | null,
): Partial<VehicleDetailsType> {
  const lead = withVehicleOf(stockUnit, known);
  return {
    ...(record ? vehicleFromRecord(record, lead, fields) : vehicleFromLead(lead, stockUnit)),
    modelList: offeredModels({ lead, record }, !isEdit || manner.offersPreferredInEdit),
    salesTypeValue:
      convertToSelectedList(record?.vehicle_sale_type_id, record?.vehicle_sale_type) ?? onlySalesType,
  };
}
