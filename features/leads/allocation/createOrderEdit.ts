import { createScreenStore, takeOver } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import {
  fetchLeadAllocationList,
  type LeadAllocationOwner,
  type LeadAllocationRecord,
} from '@/services/zep/allocation';
import { submission } from '@/widgets/form/submission';
import { createReading } from '@/widgets/reading/reading';
import { saveOrder } from './allocationOrder';

export type OrderEdit = ReturnType<typeof createOrderEdit>;

const superiors = {
  SM: { flag: 'assignToSM', offered: 'all_sm_list' },
  TL: { flag: 'assignToTL', offered: 'all_tl_list' },
} as const;

/** Changes the order in which people receive leads, and who else takes part. */
export function createOrderEdit(onSaved: () => void) {
  const { change, ...state } = createScreenStore(takeOver<LeadAllocationRecord>, {
    owners: [],
    assignToSM: 0,
    assignToTL: 0,
    all_sm_list: [],
    all_tl_list: [],
  });
  const { read } = state;

  const stored = createReading(fetchLeadAllocationList, { take: change });

  /** For how many leads somebody is passed over isn't shown here, and changes with each lead: it stays as it is by now. */
  const send = submission(async () => {
    const present = await fetchLeadAllocationList();
    if (present.error) return toast.error(present.message);
    const skips = new Map(present.data?.owners.map(({ owner_id, skip }) => [owner_id, skip]));
    const owners = read().owners.map(owner => ({ ...owner, skip: skips.get(owner.owner_id) ?? owner.skip }));
    if (await saveOrder({ ...read(), owners })) onSaved();
  });

  return {
    ...state,
    stored,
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
          ? [...owners, ...candidates.filter(owner => !known.has(owner.owner_id))]
          : owners.filter(owner => owner.designationCode !== designation),
      });
    },

    /** Never replaces an order that nobody here has seen: it is read instead. */
    handleSave: async () => void (await (stored.read().data ? send() : stored.settle())),
  };
}
