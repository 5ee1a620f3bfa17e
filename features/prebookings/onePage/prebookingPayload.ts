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

const ofVehicle = [
  'base_price',
  'taxes',
  'charges',
  'discounts',
  'totalPrice',
  'totalPriceWithoutTax',
  'roadTax',
  'factory_order',
  'snp_order_number',
  'vin_number_data',
] as const satisfies (keyof PrebookingFields)[];

/** What the wizard's drafts say of their vehicle besides. It counts for no other one. */
export const noUnitNorPrice = Object.fromEntries(ofVehicle.map(name => [name, null]));
