import { firstMessage, type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import {
  bodyData,
  confirmed,
  payloadRequired,
  quiet,
  saying,
  toasting,
  wholeBody,
} from '@/services/shapes/zepShapes';
import {
  type BulkRequestToLostPayload,
  type FollowupPayload,
  type PrebookingFollowupPayload,
} from './followupPayloads';

export const postAddNewFollowup = confirmed(
  write('ZEP_FOLLOWUP', 'ADD_NEW_FOLLOW_UP', given<FollowupPayload>),
  wholeBody<ZepResponse>,
);
export const postAddNewPrebookingFollowup = confirmed(
  write('ZEP_ENQUIRIES', 'ADD_NEW_PREBOOKING_FOLLOWUP', given<PrebookingFollowupPayload>),
  wholeBody<ZepResponse>,
);
export const postBulkRequestToLost = confirmed(
  write('ZEP_FOLLOWUP', 'BULK_REQUEST_TO_LOST', given<BulkRequestToLostPayload>),
  wholeBody<ZepResponse>,
);

// Call logs

export const postCallLog = quiet(
  write(
    'ZEP_FOLLOWUP',
    'ADD_CALL_LOG',
    given<{ lead_id: string; call_date_time: string; userTimezone: string }>,
  ),
  bodyData<unknown>,
);
/** Times of the calls, the first one first. */
export const fetchCallLog = toasting(
  read('ZEP_FOLLOWUP', 'GET_CALL_LOG', (leadId: string) => ({ lead_id: leadId })),
  bodyData<{ call_logs_arr?: string[] }>,
);

export type TestDriveAvailabilityRequest = {
  outlet_id: string;
  test_drive_model_id: string;
  preferred_date_time: string;
  userTimezone: string;
};

export type TestDriveAvailability = {
  /** 0 when the vehicle is taken. */
  slotAvailable?: number;
  /** When it is free next. */
  AvailableTimeSlot?: string;
};

export const testDriveAvailability = saying(
  payloadRequired(
    read('ZEP_FOLLOWUP', 'TEST_DRIVE_AVAILABILITY', given<TestDriveAvailabilityRequest>),
    bodyData<TestDriveAvailability>,
  ),
  firstMessage,
);
