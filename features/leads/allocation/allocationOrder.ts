import { currentOutletId } from '@/core/people/people';
import { toast } from '@/core/screen/toast';
import { store } from '@/core/store/store';
import { serverMessage } from '@/services/serviceResult';
import {
  type LeadAllocationChangeRequest,
  type LeadAllocationRecord,
  postChangeLeadAllocationList,
  type SequenceOwner,
} from '@/services/zep/allocation';

// In which order an outlet's people receive new leads

type Order = Pick<LeadAllocationRecord, 'assignToSM' | 'assignToTL'> & { owners: readonly SequenceOwner[] };

/** Each change stores the whole order, so it must be made to one that was read. */
const orderRequest = ({ owners, assignToSM, assignToTL }: Order): LeadAllocationChangeRequest => ({
  owners: owners.map(({ owner_id, owner_name, skip, designationCode }) => ({
    owner_id,
    owner_name,
    skip,
    designationCode,
  })),
  outletId: currentOutletId(),
  lob: store.getState().auth.userDetails.lob,
  assignToSM: assignToSM === 1 ? 1 : 0,
  assignToTL: assignToTL === 1 ? 1 : 0,
});

/** Answers the service's texts. Nothing when the order stays as it was; the user has been told why. */
export async function saveOrder(order: Order): Promise<string[] | undefined> {
  const result = await postChangeLeadAllocationList(orderRequest(order));
  if (result.error) {
    toast.error(result.message);
    return undefined;
  }
  return [serverMessage(result.data) ?? []].flat();
}
