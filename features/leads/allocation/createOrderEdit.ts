import { createUnansweredRequests } from '@/core/http/unansweredRequests';
import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import {
  fetchLeadAllocationList,
  type LeadAllocationOwner,
  type LeadAllocationRecord,
} from '@/services/zep/allocation';
import { submission } from '@/widgets/form/submission';
import { createResource } from '@/widgets/resource/resource';
import { orderOver, saveOrder } from './allocationOrder';

export type OrderEdit = ReturnType<typeof createOrderEdit>;

const superiors = {
  SM: { flag: 'assignToSM', offered: 'all_sm_list' },
  TL: { flag: 'assignToTL', offered: 'all_tl_list' },
} as const;

/** Creates the form for the order in which people receive leads. The user can also add superiors to this order. */
export function createOrderEdit(onSaved: () => void) {
  const { change, ...state } = createScreenStore(mergeState<LeadAllocationRecord>, {
    owners: [],
    assignToSM: 0,
    assignToTL: 0,
    all_sm_list: [],
    all_tl_list: [],
  });
  const { read } = state;

  const unanswered = createUnansweredRequests<LeadAllocationRecord>();
  const stored = createResource(fetchLeadAllocationList, {
    take(order) {
      unanswered.clear();
      change(order);
    },
  });

  /**
   * Saves the user's changes. They are merged into the current order, because each new lead changes it, and somebody
   * else may have edited it.
   */
  const send = submission(async (opened: LeadAllocationRecord) => {
    const present = await fetchLeadAllocationList();
    if (present.error) return toast.error(present.message);
    const known = [opened, ...unanswered.read()];
    // If the response is empty, use the order as it was opened. Otherwise everybody would be removed.
    const order = orderOver(present.data?.owners.length ? present.data : opened, known, read());
    const isNobodys = order.owners.length === 0 && opened.owners.length === 0;
    if (isNobodys) return onSaved();
    const result = await unanswered.send(read(), () => saveOrder(order));
    if (!result.error) onSaved();
  });

  return {
    ...state,
    stored,
    reorder: (owners: LeadAllocationOwner[]) => change({ owners }),

    /** Swaps a person with the person above or below in the order, if there is one. */
    move(owner: LeadAllocationOwner, by: -1 | 1) {
      const owners = [...read().owners];
      const place = owners.findIndex(({ owner_id: id }) => id === owner.owner_id);
      const passed = owners[place + by];
      if (!passed) return;
      owners[place + by] = owner;
      owners[place] = passed;
      change({ owners });
    },

    onAssignCheckBoxClick(designation: keyof typeof superiors, isWanted: boolean) {
      const { flag, offered } = superiors[designation];
      const { owners, [offered]: candidates } = read();
      const known = new Set(owners.map(owner => owner.owner_id));
      change({
        [flag]: isWanted ? 1 : 0,
        owners: isWanted
          ? [...owners, ...candidates.filter(owner => !known.has(owner.owner_id))]
          : owners.filter(owner => owner.designationCode !== designation),
      });
    },

    /**
     * Saves the order. If the stored order hasn't been loaded yet, only loads it, so that the user never replaces an
     * order without having seen it.
     */
    async handleSave() {
      const { data: opened } = stored.read();
      await (opened ? send(opened) : stored.requireData());
    },
  };
}
