import { asDay, asListOf, asRecord, asText, asTextOrBlank, mapped, type Read } from '@/core/values/readers';
import { given, read } from '@/services/shapes/requests';
import { inData, payloadRequired, quiet } from '@/services/shapes/zepShapes';
import { asFollowupHistoryRow, pairEnquiryFollowups, pairPrebookingFollowups } from './followupPairing';
import { duplicateLeadFields } from './leadRecords';

const followupRows = inData(asListOf(asFollowupHistoryRow));

export const fetchEnquiryFollowupHistory = payloadRequired(
  read('ZEP_FOLLOWUP', 'FOLLOW_UP_HISTORY_LIST', (enquiryId: string) => ({ id: enquiryId, auto: 0 })),
  mapped(followupRows, pairEnquiryFollowups),
);
export const fetchPrebookingFollowupHistory = payloadRequired(
  read('ZEP_ENQUIRIES', 'GET_PREBOOKING_FOLLOWUP_HISTORY', (prebookingId: string) => ({ id: prebookingId })),
  mapped(followupRows, pairPrebookingFollowups),
);
/**
 * Loads the original rows of the follow-up history. Unlike the functions above, it doesn't combine planned follow-ups
 * with their results.
 */
export const fetchCommentsHistory = payloadRequired(
  read(
    'ZEP_FOLLOWUP',
    'FOLLOW_UP_HISTORY_LIST',
    ({ is_call_center, ...request }: { id: string; auto: number; is_call_center?: number | '' | null }) => ({
      ...request,
      is_call_center: is_call_center === '' ? 1 : (is_call_center ?? 1),
    }),
  ),
  followupRows,
);

/** A remark of the distributor */
const asRemark = asRecord({ remark: asTextOrBlank }, { user_name: asText, created_at: asDay });
export type Remark = Read<typeof asRemark>;

export const fetchRemarkHistory = payloadRequired(
  read('ZEP_ENQUIRIES', 'ENQUIRY_REMARK_HISTORY_LIST', (enquiryId: string) => ({ id: enquiryId })),
  inData(asListOf(asRemark)),
);

const asSharedQuotation = asRecord(
  { file_name: asTextOrBlank },
  {
    /** The URL of the quotation's document */
    file_path: asText,
    quotation_shared_date: asDay,
  },
);
export type SharedQuotation = Read<typeof asSharedQuotation>;

export const fetchQuotationHistoryList = quiet(
  read('ZEP_ENQUIRIES', 'GET_QUOTATION_HISTORY', (enquiryId: string) => ({ id: enquiryId })),
  inData(asListOf(asSharedQuotation)),
);

const asEarlierLead = asRecord(
  {},
  {
    ...duplicateLeadFields,
    /** The comment on the last follow-up */
    comments: asText,
    outlet_code: asText,
    outlet_name: asText,
  },
);
export type EarlierLead = Read<typeof asEarlierLead>;

/** Loads earlier leads of the same customer. */
export const fetchLeadHistoryList = payloadRequired(
  read('ZEP_ENQUIRIES', 'LEAD_HISTORY_LIST', given<{ id: string; email?: string; phone?: string }>),
  inData(asListOf(asEarlierLead)),
);
