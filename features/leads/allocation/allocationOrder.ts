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

const idsOf = ({ owners }: Order) => new Set(owners.map(owner => owner.owner_id));

/**
 * What was changed in an order since it was `opened`, over the `present` one: who was moved, added or taken out. How many
 * leads somebody is passed over for is nobody's change here.
 */
export function orderOver(present: Order, opened: Order, order: Order): Order {
  const [presentIds, openedIds, ids] = [idsOf(present), idsOf(opened), idsOf(order)];
  const isTakenOut = ({ owner_id: id }: SequenceOwner) => openedIds.has(id) && !ids.has(id);
  const isGone = ({ owner_id: id }: SequenceOwner) => openedIds.has(id) && !presentIds.has(id);
  const sequence = ({ owners }: Order, others: Set<string>) =>
    owners.flatMap(({ owner_id: id }) => (others.has(id) ? id : [])).join();
  const isMoved = sequence(order, openedIds) !== sequence(opened, ids);
  const [first, last] = isMoved ? [order, present] : [present, order];
  const firstIds = idsOf(first);
  const skips = new Map(present.owners.map(({ owner_id, skip }) => [owner_id, skip]));
  return {
    owners: [...first.owners, ...last.owners.filter(owner => !firstIds.has(owner.owner_id))]
      .filter(owner => !isTakenOut(owner) && !isGone(owner))
      .map(owner => ({ ...owner, skip: skips.get(owner.owner_id) ?? owner.skip })),
    assignToSM: order.assignToSM === opened.assignToSM ? present.assignToSM : order.assignToSM,
    assignToTL: order.assignToTL === opened.assignToTL ? present.assignToTL : order.assignToTL,
  };
}

/** Answers the service's texts. Nothing when the order stays as it was; the user has been told why. */
export async function saveOrder(order: Order): Promise<string[] | undefined> {
  const result = await postChangeLeadAllocationList(orderRequest(order));
  if (result.error) {
    toast.error(result.message);
    return undefined;
  }
  return [serverMessage(result.data) ?? []].flat();
}
