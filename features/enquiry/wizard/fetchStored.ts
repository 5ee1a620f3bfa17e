import { toast } from '@/core/screen/toast';
import { readEnquiry } from '@/features/leads/changeEnquiry';
import { t } from '@/i18n/i18n';
import { getDraftEnquiryDetails } from '@/services/zep/drafts';
import { type EnquirySections } from './enquirySections';

/**
 * Loads the stored enquiry or the draft that the wizard edits. Shows an error if that fails. The error says "not found"
 * only if the service has responded, because without a response the enquiry may still exist.
 */
export async function fetchStored({ mode, enquiryId = '' }: EnquirySections) {
  const result = await (mode === 'DRAFT' ? getDraftEnquiryDetails : readEnquiry)(enquiryId);
  if (!result.error && result.data) return result.data;
  const isUnanswered = result.error && result.data instanceof Error;
  toast.error(isUnanswered ? String(result.message) : t('enquiryDetails.error.notFound'));
  return null;
}
