import { emptied, withNulls } from '@/core/enquiry/recordMerge';
import { type PrebookingSource } from '@/features/prebookings/source';
import { priceFields, unitFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { isStoredVehicle, vehicleFields } from '@/widgets/vehicles/chosenVehicle';
import { type PrebookingData } from './prebookingState';

/** Returns the form's fields for the request. `agreement` tells where the agreement is stored. */
export const generatePayload = (
  data: PrebookingData,
  { record }: Pick<PrebookingSource, 'record'>,
  agreement: string | null,
): WrittenPrebooking => ({
  first_name: data.customerFirstName,
  middle_name: data.customerMiddleName,
  last_name: data.customerLastName,
  ...withNulls(vehicleFields(data)),
  // The draft may contain a price and a car from the stock, which were chosen in the wizard. Clear both if the user has
  // chosen another vehicle, because they don't apply to it.
  ...(record && !isStoredVehicle(data, record) && emptied({ ...unitFields, ...priceFields })),
  tentative_delivery_date: data.tentativeDeliveryDate,
  agreement_document: agreement ? [agreement] : null,
});
