import { type OfflineEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { generateDynamicUserId } from '@/core/people/ownerIds';
import { removeLocalSavedEnquiry, setLocalSavedEnquiry } from '@/core/store/localData';
import { persist, store } from '@/core/store/store';
import { uuid } from '@/core/values/uuid';

/** Whoever sends it later may be somebody else, and an enquiry without an owner would be theirs. */
const ownerOf = ({ owner_id, owner_name }: OfflineEnquiryPayload) =>
  owner_id
    ? { owner_id, owner_name }
    : { owner_id: generateDynamicUserId(), owner_name: store.getState().auth.userDetails.fullName };

/**
 * Keeps an enquiry on the device until there is network. Answers whether it is written there: only then may the form
 * close. Otherwise it isn't queued either, as the next attempt would double it.
 */
export async function queueEnquiry(enquiry: OfflineEnquiryPayload): Promise<boolean> {
  const id = uuid();
  const data = { ...enquiry, ...ownerOf(enquiry) };
  store.dispatch(setLocalSavedEnquiry({ id, data, status: 'pending' }));
  if (await persist.flush()) return true;
  store.dispatch(removeLocalSavedEnquiry(id));
  await persist.flush();
  return false;
}
