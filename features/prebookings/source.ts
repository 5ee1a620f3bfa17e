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

/** What a form is opened for, or why it can't be had. Without it, blanks would go out over what is stored. */
export async function readSource(kind: SourceKind, id: string): Promise<PrebookingSource | string> {
  if (!id) return t('enquiryDetails.error.notFound');
  let record: StoredPrebooking | null = null;
  if (kind !== 'LEAD') {
    const result = await readers[kind](id);
    if (result.error) return shownMessage(result.message);
    record = result.data ?? null;
    if (!record) return t('enquiryDetails.error.notFound');
  }
  const result = await fetchEnquiryDetails(record ? (record.lead_id ?? '') : id);
  if (result.error) return result.message;
  const lead = result.data?.data;
  return lead ? { lead, record } : t('enquiryDetails.error.notFound');
}
