import { type Written } from '@/core/enquiry/recordMerge';
import { asFlag, asId, asListOf, asRecord, asText, type Read } from '@/core/values/readers';
import { serverMessage } from '@/services/serviceResult';
import { read, write } from '@/services/shapes/requests';
import { bodyData, firstInData, payloadRequired, saying } from '@/services/shapes/zepShapes';

const asPrebookingSettings = asRecord(
  {},
  { model_ids: asListOf(asId), timer_in_hours: asText, is_enabled: asFlag },
);
export type PrebookingSettings = Read<typeof asPrebookingSettings>;

/**
 * Loads the settings for pre-bookings. Returns no data if none were saved yet, which the service reports with an empty
 * list.
 */
export const fetchPrebookingSettings = payloadRequired(
  read('ZEP_ENQUIRIES', 'GET_PREBOOKING_SETTINGS'),
  firstInData(asPrebookingSettings),
);
export const savePrebookingSettings = saying(
  payloadRequired(
    write(
      'ZEP_ENQUIRIES',
      'SAVE_PREBOOKING_SETTINGS',
      // Send only these fields: the settings come from a response, which can hold others that the service has added.
      ({ model_ids, timer_in_hours, is_enabled }: Written<PrebookingSettings>) => ({
        model_ids,
        timer_in_hours,
        is_enabled,
      }),
    ),
    bodyData,
  ),
  serverMessage,
);
