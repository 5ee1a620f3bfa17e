import { emptied, withNulls } from '@/core/enquiry/recordMerge';
import { type VehicleStockDetails } from '@/core/store/app';
import { type StoredPrebooking } from '@/features/prebookings/source';
import { numbersOfUnit } from '@/features/prebookings/stockUnit';
import { priceFields, unitFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { isStoredVehicle, vehicleFields } from '@/widgets/vehicles/chosenVehicle';
import { type PrebookingData } from './prebookingState';

/** Returns the form's fields for the request. `agreement` tells where the agreement is stored. */
export const generatePayload = (
  data: PrebookingData,
  { record, stockUnit }: { record: StoredPrebooking | null; stockUnit: VehicleStockDetails | null },
  agreement: string | null,
): WrittenPrebooking => ({
  first_name: data.customerFirstName,
  middle_name: data.customerMiddleName,
  last_name: data.customerLastName,
  ...withNulls(vehicleFields(data)),
  // The draft may contain a price and a car from the stock, which were chosen in the wizard. Clear both if the user has
  // chosen another vehicle, because they don't apply to it.
  ...(record && !isStoredVehicle(data, record) && emptied({ ...unitFields, ...priceFields })),
  ...numbersOfUnit(stockUnit, data),
  tentative_delivery_date: data.tentativeDeliveryDate,
  agreement_document: agreement ? [agreement] : null,
});
