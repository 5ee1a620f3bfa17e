import { splitOwnerAndOutletId } from '@/core/people/ownerIds';
import { isSalesExecutive } from '@/core/people/people';
import { isOn } from '@/core/settings/remoteSettings';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

/**
 * Tells whether an enquiry is hidden from the user. Executives see only their own enquiries, at any outlet. An enquiry
 * without an owner isn't theirs either.
 */
export function belongsToSomebodyElse({ owner_id }: EnquiryRecord): boolean {
  if (!isSalesExecutive() || !isOn('PREVENT_ENQUIRY_DETAILS_FOR_PREVIOUS_OWNER')) return false;
  return (
    !owner_id || splitOwnerAndOutletId(owner_id, 'USERNAME') !== splitOwnerAndOutletId(undefined, 'USERNAME')
  );
}
