import { refusalOf } from '@/features/leads/allowedActions';
import { t } from '@/i18n/i18n';
import { type ServerMessage, type ServiceResult } from '@/services/serviceResult';
import { getDraftPrebookingDetails } from '@/services/zep/drafts';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';
import { withStoredNames } from './storedNames';

/** A pre-booking, a booking or a draft, as the services return it. */
export type StoredPrebooking = PrebookingFields & {
  _id: string;
  lead_id?: string;
  outlet_id?: string;
  /** The number that users see */
  prebooking_id?: string;
  status?: string;
};

/** The data from which a form is filled: the record if there is one, otherwise the lead. */
export type PrebookingSource = {
  lead: EnquiryRecord;
  record: StoredPrebooking | null;
};

/** The kind of record to which a form's id belongs */
export type SourceKind = 'LEAD' | 'PREBOOKING' | 'DRAFT';

const readers = { PREBOOKING: fetchPrebookingDetails, DRAFT: getDraftPrebookingDetails };

const notFound = () => ({ error: true, message: t('enquiryDetails.error.notFound') }) as const;

/** Loads a pre-booking, a booking or a draft. */
export async function readRecord(
  kind: keyof typeof readers,
  id: string,
): Promise<ServiceResult<StoredPrebooking, ServerMessage>> {
  if (!id) return notFound();
  const result = await readers[kind](id);
  return result.error || !result.data ? result : withStoredNames(result.data);
}

/**
 * Loads the data from which a form is filled. The form must not open before that, otherwise saving it would replace the
 * stored data with blanks. Returns an error if the enquiry doesn't allow a new pre-booking or booking. A draft is
 * checked only when it is submitted.
 */
export async function readSource(
  kind: SourceKind,
  id: string,
  isBooking = false,
): Promise<ServiceResult<PrebookingSource, ServerMessage>> {
  const found = kind === 'LEAD' ? undefined : await readRecord(kind, id);
  if (found?.error) return found;
  const record = found?.data ?? null;
  if (found && !record) return { error: false }; // The request was cancelled: the session has ended.
  const leadId = record ? record.lead_id : id;
  if (!leadId) return notFound();
  const result = await fetchEnquiryDetails(leadId);
  if (result.error) return result;
  const known = result.data?.data;
  if (!known) return { error: false };
  const refusal =
    kind === 'LEAD' ? refusalOf(isBooking ? 'CREATE_BOOKING' : 'CREATE_PREBOOKING', known) : undefined;
  if (refusal) return { error: true, message: refusal };
  const lead = await withStoredNames(known);
  return lead.error ? lead : { error: false, data: { lead: lead.data, record } };
}
