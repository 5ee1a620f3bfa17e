import { type Written } from '@/core/enquiry/recordMerge';
import { asId, asRecord } from '@/core/values/readers';
import { changingLead, given, read, write } from '@/services/shapes/requests';
import {
  bodyData,
  confirmed,
  fixedText,
  inBody,
  quietOr,
  recordInData,
  toasting,
  wholeBody,
} from '@/services/shapes/zepShapes';
import { asPageOf, type ListPayload } from './leadRecords';
import { asPrebookingRecord, type PrebookingFields, type PrebookingRecord } from './prebookingRecord';

export const getPrebookingList = toasting(
  read('ZEP_ENQUIRIES', 'PREBOOKING_LIST', given<ListPayload>),
  inBody(asPageOf(asPrebookingRecord)),
);
export const fetchPrebookingDetails = quietOr(
  read('ZEP_ENQUIRIES', 'GET_PRE_BOOKING_DETAILS', (id: string) => ({ id })),
  recordInData(asPrebookingRecord),
  'Error in Fetching GET_PRE_BOOKING_DETAILS API',
);
export const getPendingPrebookingCount = toasting(
  read('ZEP_ENQUIRIES', 'PENDING_PREBOOKING_COUNT', given<ListPayload>),
  bodyData,
);

// Changes

/** A new pre-booking or booking. Its status tells which of the two it is. */
export type PrebookingPayload = PrebookingFields & {
  lead_id: string;
  outlet_id: string;
  draft_id?: string;
  prebooking_status_id?: string;
};

/** An edited pre-booking. Fields that the form doesn't know are sent back as received. */
export type EditPrebookingPayload = Written<PrebookingPayload & PrebookingRecord> & { id: string };

export type PrebookingStatusChange = {
  id: string;
  prebooking_status: string;
  /** "Y" cancels a booking, an invoice or a delivery. */
  is_cancelled?: 'Y';
  /** Sent when a pre-booking is confirmed */
  booking_number?: string;
  booking_date?: string;
  vin_number?: string;
  invoice_number?: string;
  invoice_date?: string;
};

export const postCreatePrebooking = fixedText(
  changingLead(write('ZEP_ENQUIRIES', 'PRE_BOOKING', given<PrebookingPayload>)),
  inBody(asRecord({}, { data: asRecord({ id: asId }) })),
  'Error While create prebooking',
  'response',
);
export const postEditPrebooking = fixedText(
  changingLead(write('ZEP_ENQUIRIES', 'EDIT_PREBOOKING', given<EditPrebookingPayload>)),
  wholeBody,
  'Error While Edit Prebooking',
  'response',
);
export const postChangePrebookingStatus = confirmed(
  changingLead(write('ZEP_ENQUIRIES', 'CHANGE_PREBOOKING_STATUS', given<PrebookingStatusChange>)),
  wholeBody,
);
