import { type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { bodyData, confirmed, fixedText, quietOr, toasting, wholeBody } from '@/services/shapes/zepShapes';
import { type ListAnswer, type ListPayload } from './leadRecords';

export type PrebookingRecord = {
  _id: string;
  lead_id?: string;
  status?: string | number;
  /** The numbers that users see. */
  prebooking_id?: string;
  lead_enquiry_id?: string;
  first_name?: string;
  middle_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
  model?: string;
  variant?: string;
  color?: string;
  owner_name?: string;
  lead_status?: string;
  lead_source?: string;
  [field: string]: unknown;
};

export const getPrebookingList = toasting(
  read('ZEP_ENQUIRIES', 'PREBOOKING_LIST', given<ListPayload>),
  wholeBody<ListAnswer<PrebookingRecord>>,
);
export const fetchPrebookingDetails = quietOr(
  read('ZEP_ENQUIRIES', 'GET_PRE_BOOKING_DETAILS', (id: string) => ({ id })),
  bodyData<PrebookingRecord>,
  'Error in Fetching GET_PRE_BOOKING_DETAILS API',
);
export const getPendingPrebookingCount = toasting(
  read('ZEP_ENQUIRIES', 'PENDING_PREBOOKING_COUNT', given<ListPayload>),
  bodyData<unknown>,
);

// Changes

/** A pre-booking, or a booking when it comes with the status of one. */
export type PrebookingPayload = {
  lead_id: string;
  outlet_id: string;
  draft_id?: string;
  prebooking_status_id?: string;
  [field: string]: unknown;
};

/** Later the invoice and the delivery are fields of the same record. */
export type EditPrebookingPayload = Partial<PrebookingPayload> & {
  id: string;
};

export type PrebookingStatusChange = {
  id: string;
  prebooking_status: string;
  /** "Y" takes a booking, an invoice or a delivery back. */
  is_cancelled?: 'Y';
  /** Told when a pre-booking is confirmed */
  booking_number?: string;
  booking_date?: string;
  vin_number?: string;
  invoice_number?: string;
  invoice_date?: string;
};

export const postCreatePrebooking = fixedText(
  write('ZEP_ENQUIRIES', 'PRE_BOOKING', given<PrebookingPayload>),
  wholeBody<ZepResponse<{ id: string }>>,
  'Error While create prebooking',
  'response',
);
export const postEditPrebooking = fixedText(
  write('ZEP_ENQUIRIES', 'EDIT_PREBOOKING', given<EditPrebookingPayload>),
  wholeBody<ZepResponse>,
  'Error While Edit Prebooking',
  'response',
);
export const postChangePrebookingStatus = confirmed(
  write('ZEP_ENQUIRIES', 'CHANGE_PREBOOKING_STATUS', given<PrebookingStatusChange>),
  wholeBody<ZepResponse>,
);
