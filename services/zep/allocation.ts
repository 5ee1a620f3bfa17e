import { store } from '@/core/store/store';
import {
  asBit,
  asCount,
  asId,
  asListOf,
  asRecord,
  asTextOrBlank,
  orElse,
  orEmpty,
  orUnreadable,
  type Read,
  type Unreadable,
} from '@/core/values/readers';
import { changingLead, given, read, write } from '@/services/shapes/requests';
import {
  confirmed,
  firstInData,
  fixedText,
  inData,
  mustBeRead,
  quiet,
  quietOr,
  wholeBody,
  writeFailure,
} from '@/services/shapes/zepShapes';

// Operations that assign leads: manually, or in the order that the outlet has defined. The rules of the smart
// allocation are in smartAllocation.ts.

export type OwnerChange = {
  owner_id: string;
  owner_name: string;
};

export const postReassignEnquiry = confirmed(
  changingLead(write('ZEP_ENQUIRIES', 'OWNER_RESSIGNMENT', given<OwnerChange & { id: string }>)),
  wholeBody,
  writeFailure('OWNER_ASSIGNMENT'),
);
export const postBulkReassignEnquiry = fixedText(
  changingLead(write('ZEP_ENQUIRIES', 'BULK_OWNER_REASSIGNMENT', given<OwnerChange & { ids: string[] }>)),
  wholeBody,
);

// The order in which an outlet's people get new leads (the "sequence")

const asOwners = asListOf(
  asRecord(
    {
      owner_id: asId,
      owner_name: asTextOrBlank,
      /** For how many of the next new leads the person is skipped */
      skip: orElse(orUnreadable(asCount), 0),
      designationCode: asTextOrBlank,
    },
    {
      lead_assigned_today: asCount,
      open_leads: asCount,
      /** 1 for the person who got the latest lead */
      last_assigned: asBit,
    },
  ),
);

export type SequenceOwner = OwnerChange & { skip: number | Unreadable; designationCode: string };
export type LeadAllocationOwner = Read<typeof asOwners>[number];

const asAllocation = asRecord({
  /**
   * The people in the order of the sequence. Team leaders take part only if `assignToTL` is 1, managers only if
   * `assignToSM` is 1.
   */
  owners: asOwners,
  assignToTL: orElse(mustBeRead(asBit), 0),
  assignToSM: orElse(mustBeRead(asBit), 0),
  all_sm_list: asOwners,
  all_tl_list: asOwners,
});
export type LeadAllocationRecord = Read<typeof asAllocation>;
const firstAllocation = firstInData(asAllocation);

export type LeadAllocationChangeRequest = Pick<LeadAllocationRecord, 'assignToTL' | 'assignToSM'> & {
  /** An unreadable `skip` is sent back as received, so that saving doesn't change it. */
  owners: (Omit<SequenceOwner, 'skip'> & { skip: unknown })[];
  outletId: string;
  lob: string;
};

export const fetchLeadAllocationList = quiet(
  read('ZEP_ENQUIRIES', 'GET_LEAD_ALLOCATION_LIST', () => {
    const { currentOutlet, userDetails } = store.getState().auth;
    return { outletId: currentOutlet?._id, lob: userDetails.lob };
  }),
  // If the outlet hasn't defined in which order employees get new leads, return an empty allocation.
  body => firstAllocation(body) ?? asAllocation({}),
);
export const postChangeLeadAllocationList = fixedText(
  write('ZEP_ENQUIRIES', 'CHANGE_LEAD_ALLOCATION_LIST', given<LeadAllocationChangeRequest>),
  wholeBody,
  'Error in Change Lead Allocation API',
);

/** Minutes after which a lead goes to somebody else if its owner doesn't attend to it. */
const asReassignTimer = orEmpty(asRecord({}, { timer_data: asCount }));
type ReassignTimer = Read<typeof asReassignTimer>;

export const fetchLeadAllocationReassignTimer = quietOr(
  read('ZEP_ENQUIRIES', 'GET_LEAD_ALLOCATION_REASSIGN_TIMER'),
  inData(asReassignTimer),
  'Error in Get Lead Allocation Reassign Timer API',
  'body',
);
export const postSaveLeadAllocationReassignTimer = quietOr(
  write('ZEP_ENQUIRIES', 'SAVE_LEAD_ALLOCATION_REASSIGN_TIMER', given<ReassignTimer>),
  wholeBody,
  'Error in Save Lead Allocation Reassign Timer API',
  'body',
);
