import { serverMessage } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, payloadRequired, saying } from '@/services/shapes/zepShapes';

export type PrebookingSettings = {
  model_ids?: string[];
  timer_in_hours?: number | string;
  is_enabled?: boolean;
};

/** An empty list when nothing was saved yet. */
export const fetchPrebookingSettings = payloadRequired(
  read('ZEP_ENQUIRIES', 'GET_PREBOOKING_SETTINGS'),
  bodyData<PrebookingSettings | []>,
);
export const savePrebookingSettings = saying(
  payloadRequired(
    write('ZEP_ENQUIRIES', 'SAVE_PREBOOKING_SETTINGS', given<PrebookingSettings>),
    bodyData<unknown>,
  ),
  serverMessage,
);
