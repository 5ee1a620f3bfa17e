import { type CreateEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { countLocalSavedEnquiry, type QueuedEnquiry, removeLocalSavedEnquiry } from '@/core/store/localData';
import { store } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { mayHaveWorked } from '@/services/serviceResult';
import { saveEnquiryDraft, updateEnquiryDraft } from '@/services/zep/drafts';

const MOST_REFUSALS = 3;

/** Saves an enquiry as a draft. If it was made from a draft that still exists, changes that draft. */
async function saveDraft({
  platform_source,
  potential_id,
  potential_enquiry_id,
  draft_id,
  ...draft
}: CreateEnquiryPayload) {
  if (draft_id) {
    const result = await updateEnquiryDraft({ ...draft, draft_id });
    if (!result.error || mayHaveWorked(result)) return result;
  }
  return saveEnquiryDraft(draft);
}

/**
 * Counts how often the service has refused a queued enquiry. After the third time, moves the enquiry to the drafts,
 * because the user can correct it only there. Otherwise, and if the draft can't be saved, the enquiry stays queued.
 * `enquiry` is what was refused, with the URLs of its files. Returns whether it was moved.
 */
export async function moveToDrafts(
  { id, data: { savedBy }, refusals = 0 }: QueuedEnquiry,
  enquiry: CreateEnquiryPayload,
  customer: string,
): Promise<boolean> {
  // Drafts are shown only to the person who saves them. So wait until the person who made the enquiry is signed in.
  if (savedBy !== store.getState().auth.userDetails.employeeCode) return false;
  store.dispatch(countLocalSavedEnquiry({ id, in: 'refusals' }));
  if (refusals + 1 < MOST_REFUSALS || !isOn('DRAFT') || (await saveDraft(enquiry)).error) return false;
  store.dispatch(removeLocalSavedEnquiry(id));
  toast.warning(t('createEnquiry.enquirySummary.info.movedToDrafts'), {
    description: customer,
    duration: 8000,
    isBackground: true,
  });
  return true;
}
