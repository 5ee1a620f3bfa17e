import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { whileBusy } from '@/core/screen/whileBusy';
import { type LeadAllocationOwner, type LeadAllocationRecord } from '@/services/zep/allocation';
import { submission } from '@/widgets/form/submission';
import { readOrder, saveOrder } from './allocationOrder';

type OrderEditState = LeadAllocationRecord & {
  /** Otherwise saving would replace an order that nobody here has seen. */
  isOrderRead: boolean;
};

export type OrderEdit = ReturnType<typeof createOrderEdit>;

const superiors = {
  SM: { flag: 'assignToSM', offered: 'all_sm_list' },
  TL: { flag: 'assignToTL', offered: 'all_tl_list' },
} as const;

/** Changes the order in which people receive leads, and who else takes part. */
export function createOrderEdit(onSaved: () => void) {
  const { change, ...state } = createScreenStore<OrderEditState, Partial<OrderEditState>>(takeOver, {
    owners: [],
    assignToSM: 0,
    assignToTL: 0,
    all_sm_list: [],
    all_tl_list: [],
    isOrderRead: false,
  });
  const { read } = state;

  async function load() {
    const order = await readOrder();
    change(order ? { ...order, isOrderRead: true } : { isOrderRead: false });
  }

  return {
    ...state,
    getLeadAllocationList: () => whileBusy(load),
    reorder: (owners: LeadAllocationOwner[]) => change({ owners }),

    /** Changes places with the one above or below, if there is one. */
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
          ? [...owners, ...(candidates ?? []).filter(owner => !known.has(owner.owner_id))]
          : owners.filter(owner => owner.designationCode !== designation),
      });
    },

    handleSave: submission(async () => {
      if (!read().isOrderRead) return load();
      if (await saveOrder(read())) onSaved();
    }),
  };
}
