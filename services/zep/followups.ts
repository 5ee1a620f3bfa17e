import { asCount, asDay, asListOf, asRecord, orEmpty } from '@/core/values/readers';
import { changingLead, given, givenOrEmpty, read, write } from '@/services/shapes/requests';
import { bodyData, confirmed, inData, quiet, toasting, wholeBody } from '@/services/shapes/zepShapes';
import {
  type BulkRequestToLostPayload,
  type FollowupPayload,
  type PrebookingFollowupPayload,
} from './followupPayloads';
import { type ListPayload } from './leadRecords';

export const postAddNewFollowup = confirmed(
  changingLead(write('ZEP_FOLLOWUP', 'ADD_NEW_FOLLOW_UP', given<FollowupPayload>)),
  wholeBody,
);
export const postAddNewPrebookingFollowup = confirmed(
  changingLead(write('ZEP_ENQUIRIES', 'ADD_NEW_PREBOOKING_FOLLOWUP', given<PrebookingFollowupPayload>)),
  wholeBody,
);
export const postBulkRequestToLost = confirmed(
  changingLead(write('ZEP_FOLLOWUP', 'BULK_REQUEST_TO_LOST', given<BulkRequestToLostPayload>)),
  wholeBody,
);

// Numbers of follow-ups

export const fetchFollowupDueCount = toasting(
  read('ZEP_ENQUIRIES', 'FOLLOWUP_DUE_VS_DONE_COUNT', givenOrEmpty<ListPayload>),
  inData(asRecord({}, { followup_due_count: asCount })),
);
export const fetchFollowupDoneCount = toasting(
  read('ZEP_FOLLOWUP', 'FOLLOW_UP_DONE_COUNT', givenOrEmpty<ListPayload>),
  inData(asRecord({}, { followup_done_count: asCount })),
);
export const fetchPrebookingFollowupDoneCount = toasting(
  read('ZEP_ENQUIRIES', 'PREBOOKING_FOLLOW_UP_DONE_COUNT', givenOrEmpty<ListPayload>),
  inData(asRecord({}, { followup_done_count: asCount })),
);

// Call logs

export const postCallLog = quiet(
  write(
    'ZEP_FOLLOWUP',
    'ADD_CALL_LOG',
    given<{ lead_id: string; call_date_time: string; userTimezone: string }>,
  ),
  bodyData,
);
/** Loads the times of the calls, the first call first. */
export const fetchCallLog = toasting(
  read('ZEP_FOLLOWUP', 'GET_CALL_LOG', (leadId: string) => ({ lead_id: leadId })),
  inData(orEmpty(asRecord({ call_logs_arr: asListOf(asDay) }))),
);
