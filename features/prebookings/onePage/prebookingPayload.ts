import { idOf, textOf } from '@/core/values/selection';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { type PrebookingData } from './prebookingState';

/** The form's part of the request. The agreement goes by its address in the storage. */
export const generatePayload = (data: PrebookingData, agreement: string | null): PrebookingFields => ({
  first_name: data.customerFirstName,
  middle_name: data.customerMiddleName,
  last_name: data.customerLastName,
  model: textOf(data.modelValue),
  model_code: idOf(data.modelValue),
  variant: textOf(data.variantValue),
  variant_code: idOf(data.variantValue),
  color: textOf(data.colorValue),
  color_code: idOf(data.colorValue),
  ...(data.tentativeDeliveryDate && { tentative_delivery_date: data.tentativeDeliveryDate }),
  ...(agreement && { agreement_document: [agreement] }),
});
