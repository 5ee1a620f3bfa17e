import { type DuplicateLead } from '@/core/store/app';
import { type ZepResponse } from '@/services/serviceResult';
import { given, read } from '@/services/shapes/requests';
import { bodyData, payloadRequired, toasting } from '@/services/shapes/zepShapes';
import { type FollowupHistoryRow, pairEnquiryFollowups, pairPrebookingFollowups } from './followupPairing';

type HistoryAnswer = ZepResponse<FollowupHistoryRow[]>;

export const fetchEnquiryFollowupHistory = payloadRequired(
  read('ZEP_FOLLOWUP', 'FOLLOW_UP_HISTORY_LIST', (enquiryId: string) => ({ id: enquiryId, auto: 0 })),
  (body: HistoryAnswer) => pairEnquiryFollowups(body.data ?? []),
);
export const fetchPrebookingFollowupHistory = payloadRequired(
  read('ZEP_ENQUIRIES', 'GET_PREBOOKING_FOLLOWUP_HISTORY', (prebookingId: string) => ({ id: prebookingId })),
  (body: HistoryAnswer) => pairPrebookingFollowups(body.data ?? []),
);
/** The same rows as the follow-up history, as they came. */
export const fetchCommentsHistory = payloadRequired(
  read(
    'ZEP_FOLLOWUP',
    'FOLLOW_UP_HISTORY_LIST',
    ({ is_call_center, ...request }: { id: string; auto: number; is_call_center?: number | '' | null }) => ({
      ...request,
      is_call_center: is_call_center === '' ? 1 : (is_call_center ?? 1),
    }),
  ),
  bodyData<FollowupHistoryRow[]>,
);

/** Of the distributor */
export type Remark = {
  user_name: string;
  created_at: string;
  remark: string;
};

export const fetchRemarkHistory = payloadRequired(
  read('ZEP_ENQUIRIES', 'ENQUIRY_REMARK_HISTORY_LIST', (enquiryId: string) => ({ id: enquiryId })),
  bodyData<Remark[]>,
);

export type SharedQuotation = {
  file_name: string;
  /** The document's address */
  file_path: string;
  quotation_shared_date: string;
};

export const fetchQuotationHistoryList = toasting(
  read('ZEP_ENQUIRIES', 'GET_QUOTATION_HISTORY', (enquiryId: string) => ({ id: enquiryId })),
  bodyData<SharedQuotation[]>,
);

export type EarlierLead = DuplicateLead & {
  /** The last follow-up's */
  comments?: string;
  outlet_code?: string;
  outlet_name?: string;
};

/** Earlier leads of the same customer. */
export const fetchLeadHistoryList = payloadRequired(
  read('ZEP_ENQUIRIES', 'LEAD_HISTORY_LIST', given<{ id: string; email?: string; phone?: string }>),
  bodyData<EarlierLead[]>,
);
