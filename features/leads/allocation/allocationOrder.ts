import { currentOutletId } from '@/core/people/people';
import { toast } from '@/core/screen/toast';
import { store } from '@/core/store/store';
import { isUnreadable } from '@/core/values/readers';
import {
  type LeadAllocationChangeRequest,
  type LeadAllocationRecord,
  postChangeLeadAllocationList,
  type SequenceOwner,
} from '@/services/zep/allocation';

// The order in which an outlet's people receive new leads

type Order = Pick<LeadAllocationRecord, 'assignToSM' | 'assignToTL'> & { owners: readonly SequenceOwner[] };

/**
 * Returns the request that saves the order in which people receive leads. The request replaces the whole stored order,
 * so it must be based on an order that was loaded.
 */
const orderRequest = ({ owners, assignToSM, assignToTL }: Order): LeadAllocationChangeRequest => ({
  owners: owners.map(({ owner_id, owner_name, skip, designationCode }) => ({
    owner_id,
    owner_name,
    skip: isUnreadable(skip) ? skip.unreadable : skip,
    designationCode,
  })),
  outletId: currentOutletId(),
  lob: store.getState().auth.userDetails.lob,
  assignToSM: assignToSM === 1 ? 1 : 0,
  assignToTL: assignToTL === 1 ? 1 : 0,
});

const idsOf = ({ owners }: Order) => owners.map(owner => owner.owner_id);

/**
 * Tells whether the user has moved somebody within the order. The page's check boxes only remove people or add them at
 * the end, so every other difference between the orders is a move.
 */
function isMoved(before: Order, order: Order) {
  const [idsBefore, ids] = [idsOf(before), idsOf(order)];
  const left = idsBefore.filter(id => ids.includes(id));
  return left.some((id, place) => id !== ids[place]);
}

/**
 * Adds to the first list the people who are only in the second list. Each of them is inserted before the person who
 * follows them in the second list, or at the end.
 */
const joined = (first: readonly SequenceOwner[], second: readonly SequenceOwner[]) =>
  second.reduceRight((owners, owner, at) => {
    const placeOf = (one?: SequenceOwner) => owners.findIndex(({ owner_id }) => owner_id === one?.owner_id);
    if (placeOf(owner) >= 0) return owners;
    const next = placeOf(second[at + 1]);
    const place = next < 0 ? owners.length : next;
    return [...owners.slice(0, place), owner, ...owners.slice(place)];
  }, first);

/**
 * Merges the user's changes (people who were moved, added or removed) into `present`, the order that is stored now. To
 * find these changes, the user's `order` is compared with `known`: the order as it was opened, and all orders that were
 * sent without getting a response. Any of these may be stored now, so whatever differs from at least one of them counts
 * as a change.
 *
 * The numbers of skipped leads come from `present`, because the user can't change them on this page.
 */
export function orderOver(present: Order, known: Order[], order: Order): Order {
  const isIn = ({ owners }: Order, id: string) => owners.some(owner => owner.owner_id === id);
  const isTakenOut = (id: string) => !isIn(order, id) && known.some(one => isIn(one, id));
  const isGone = (id: string) => !isIn(present, id) && known.every(one => isIn(one, id));
  const isOwn = known.some(before => isMoved(before, order));
  const owners = isOwn ? joined(order.owners, present.owners) : joined(present.owners, order.owners);
  const skips = new Map(present.owners.map(({ owner_id, skip }) => [owner_id, skip]));
  const flag = (name: 'assignToSM' | 'assignToTL') =>
    known.some(before => before[name] !== order[name]) ? order[name] : present[name];
  return {
    owners: owners
      .filter(({ owner_id: id }) => !isTakenOut(id) && !isGone(id))
      .map(owner => ({ ...owner, skip: skips.get(owner.owner_id) ?? owner.skip })),
    assignToSM: flag('assignToSM'),
    assignToTL: flag('assignToTL'),
  };
}

/** Saves the order in which people receive leads, and shows the error if that fails. */
export async function saveOrder(order: Order) {
  const result = await postChangeLeadAllocationList(orderRequest(order));
  if (result.error) toast.error(result.message);
  return result;
}
