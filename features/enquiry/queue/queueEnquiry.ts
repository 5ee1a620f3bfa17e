import { type OfflineEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { generateDynamicUserId } from '@/core/people/ownerIds';
import { removeLocalSavedEnquiry, setLocalSavedEnquiry } from '@/core/store/localData';
import { persist, store } from '@/core/store/store';
import { uuid } from '@/core/values/uuid';

/**
 * Returns the enquiry's owner, or the current user if it has none. Without an owner, the enquiry would belong to
 * whoever sends it later, who may be somebody else.
 */
const ownerOf = ({ owner_id, owner_name }: OfflineEnquiryPayload) =>
  owner_id
    ? { owner_id, owner_name }
    : { owner_id: generateDynamicUserId(), owner_name: store.getState().auth.userDetails.fullName };

/**
 * Stores an enquiry on the device, to be sent once there is a network. Returns whether it was stored, because otherwise
 * the form must stay open. After a failure, the enquiry is also removed from the queue, so that the user's next attempt
 * doesn't create a duplicate.
 */
export async function queueEnquiry(enquiry: OfflineEnquiryPayload): Promise<boolean> {
  const id = uuid();
  const savedBy = store.getState().auth.userDetails.employeeCode;
  const data = { ...enquiry, ...ownerOf(enquiry), savedBy };
  store.dispatch(setLocalSavedEnquiry({ id, data, status: 'pending' }));
  if (await persist.flush()) return true;
  store.dispatch(removeLocalSavedEnquiry(id));
  await persist.flush();
  return false;
}
