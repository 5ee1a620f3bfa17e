import { shownMessage } from '@/services/serviceResult';
import { getDraftPrebookingDetails } from '@/services/zep/drafts';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { fetchEnquiryDetails } from '@/services/zep/leads';
import { fetchPrebookingDetails } from '@/services/zep/prebookings';
import { type PrebookingFields } from '@/services/zep/prebookingRecord';
import { t } from '@/i18n/i18n';

/** A pre-booking, a booking or a draft, as the services hold it. */
export type StoredPrebooking = PrebookingFields & {
  _id: string;
  lead_id?: string;
  outlet_id?: string;
  /** The number that users see */
  prebooking_id?: string;
  status?: string;
};

/** What a form starts from. Where there is a record, the form is filled from it, and not from the lead. */
export type PrebookingSource = {
  lead: EnquiryRecord;
  record: StoredPrebooking | null;
};

/** Of what the id is that a form was opened with */
export type SourceKind = 'LEAD' | 'PREBOOKING' | 'DRAFT';

const readers = { PREBOOKING: fetchPrebookingDetails, DRAFT: getDraftPrebookingDetails };

/** A stored record, or why it can't be had. */
export async function readRecord(kind: keyof typeof readers, id: string): Promise<StoredPrebooking | string> {
  if (!id) return t('enquiryDetails.error.notFound');
  const result = await readers[kind](id);
  if (result.error) return shownMessage(result.message);
  return result.data ?? t('enquiryDetails.error.notFound');
}

/** What a form is opened for, or why it can't be had. Without it, blanks would go out over what is stored. */
export async function readSource(kind: SourceKind, id: string): Promise<PrebookingSource | string> {
  const record = kind === 'LEAD' ? null : await readRecord(kind, id);
  if (typeof record === 'string') return record;
  const leadId = record ? record.lead_id : id;
  if (!leadId) return t('enquiryDetails.error.notFound');
  const result = await fetchEnquiryDetails(leadId);
  if (result.error) return result.message;
  const lead = result.data?.data;
  return lead ? { lead, record } : t('enquiryDetails.error.notFound');
}
