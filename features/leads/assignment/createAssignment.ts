import { createScreenStore, mergeState } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { type Employee } from '@/core/store/localData';
import { refusalOfSeveral } from '@/features/leads/allowedActions';
import { type BulkList } from '@/features/leads/bulk/bulkList';
import { getMemberList } from '@/features/leads/reassign/getMemberList';
import { type ChosenMember } from '@/features/leads/reassign/NewOwnerDialog';
import { t } from '@/i18n/i18n';
import { postBulkReassignEnquiry } from '@/services/zep/allocation';
import { type LeadListItem } from '@/services/zep/leadRecords';
import { createFormLists } from '@/widgets/form/formLists';
import { loadOptions } from '@/widgets/form/options';
import { passes } from '@/widgets/form/passes';

type AssignmentState = {
  /** People who can get leads. Undefined while the list is loading */
  members?: Employee[];
  /** The person who was last chosen to get leads */
  executive?: Employee;
  dialog?: 'REASSIGN' | 'ALL_LEADS_DUPLICATE' | 'SOME_LEADS_DUPLICATE' | 'ASSIGNED';
};

export type Assignment = ReturnType<typeof createAssignment>;

const nothingTicked = 'assignReassignLeads.errors.selectEnquiry';

/** Separates the leads that already belong to a person from the others. */
export function byOwner(leads: LeadListItem[], owner: Employee | undefined) {
  const isTheirs = (lead: LeadListItem) => lead.owner_id === owner?._id;
  return { theirs: leads.filter(isTheirs), others: leads.filter(lead => !isTheirs(lead)) };
}

/**
 * Creates the actions that assign the ticked leads to somebody. Success is shown in a dialog or, in the first version
 * of the page, in a toast.
 */
export function createAssignment(bulk: BulkList, isToldInDialog: boolean) {
  const { change, ...state } = createScreenStore<AssignmentState, Partial<AssignmentState>>(mergeState, {});
  const { read } = state;

  const lists = createFormLists([
    reportError => loadOptions(reportError, getMemberList(), members => change({ members })),
  ]);

  async function give(leads: LeadListItem[], { _id: owner_id, value: owner_name }: Employee) {
    const ids = leads.map(lead => lead._id);
    if (!(await bulk.send(() => postBulkReassignEnquiry({ ids, owner_id, owner_name })))) return;
    if (isToldInDialog) change({ dialog: 'ASSIGNED' });
    else toast.success(t('assignReassignLeads.errors.reassignedSuccess', { executiveName: owner_name }));
    await bulk.startAfresh();
    if (!isToldInDialog) change({ dialog: undefined });
  }

  /** Assigns the ticked leads to a person. If some leads already belong to this person, a dialog says so first. */
  async function assign(executive: Employee | undefined, areTheirsSkipped: boolean) {
    change({ executive });
    if (!passes([[!executive, 'assignReassignLeads.errors.selectExecutive']]) || !executive) return;
    const leads = await bulk.readyLeads(nothingTicked);
    const refusal = refusalOfSeveral('REASSIGN_ENQUIRY', leads);
    if (refusal) return toast.error(refusal);
    const { theirs, others } = byOwner(leads, executive);
    if (others.length > 0 && (theirs.length === 0 || areTheirsSkipped)) return give(others, executive);
    if (theirs.length > 0) {
      change({ dialog: others.length > 0 ? 'SOME_LEADS_DUPLICATE' : 'ALL_LEADS_DUPLICATE' });
    }
  }

  return {
    ...state,
    lists,
    hasTicks: () => passes([[bulk.list.read().ticks.ids.length === 0, nothingTicked]]),
    open: (dialog: AssignmentState['dialog']) => change({ dialog }),
    close: () => change({ dialog: undefined }),
    onReassignEnquiries: (member: ChosenMember) => bulk.attempt(() => assign(member?.selectedList[0], false)),
    /** Called when the user agrees to skip the leads that the person already has. */
    onConfirm() {
      change({ dialog: undefined });
      return bulk.attempt(() => assign(read().executive, true));
    },
  };
}
