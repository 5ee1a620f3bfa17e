import { splitOwnerAndOutletId } from '@/core/people/ownerIds';
import { isSalesExecutive } from '@/core/people/people';
import { isOn } from '@/core/settings/remoteSettings';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';

/** Executives see their own enquiries only, at whichever outlet these are. One without an owner is nobody's. */
export function belongsToSomebodyElse({ owner_id }: EnquiryRecord): boolean {
  if (!isSalesExecutive() || !isOn('PREVENT_ENQUIRY_DETAILS_FOR_PREVIOUS_OWNER')) return false;
  return (
    !owner_id || splitOwnerAndOutletId(owner_id, 'USERNAME') !== splitOwnerAndOutletId(undefined, 'USERNAME')
  );
}
