import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { vehicleFields } from '@/widgets/vehicles/chosenVehicle';
import { type PrebookingData } from './prebookingState';

/** The form's part of the request. The agreement goes by its address in the storage. */
export const generatePayload = (data: PrebookingData, agreement: string | null): PrebookingFields => ({
  first_name: data.customerFirstName,
  middle_name: data.customerMiddleName,
  last_name: data.customerLastName,
  ...vehicleFields(data),
  ...(data.tentativeDeliveryDate && { tentative_delivery_date: data.tentativeDeliveryDate }),
  ...(agreement && { agreement_document: [agreement] }),
});
