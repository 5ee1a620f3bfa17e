import { emptied, shown } from '@/core/enquiry/recordMerge';
import { type PrebookingSource } from '@/features/prebookings/source';
import { priceFields, unitFields, type WrittenPrebooking } from '@/services/zep/prebookingRecord';
import { isStoredVehicle, vehicleFields } from '@/widgets/vehicles/chosenVehicle';
import { type PrebookingData } from './prebookingState';

/** The form's part of the request. The agreement goes by its address in the storage. */
export const generatePayload = (
  data: PrebookingData,
  { record }: Pick<PrebookingSource, 'record'>,
  agreement: string | null,
): WrittenPrebooking => ({
  first_name: data.customerFirstName,
  middle_name: data.customerMiddleName,
  last_name: data.customerLastName,
  ...shown(vehicleFields(data)),
  // The wizard may have stored a price and numbers, which are none of another vehicle's.
  ...(record && !isStoredVehicle(data, record) && emptied({ ...unitFields, ...priceFields })),
  tentative_delivery_date: data.tentativeDeliveryDate,
  agreement_document: agreement ? [agreement] : null,
});
