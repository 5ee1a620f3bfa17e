import { store } from '@/core/store/store';
import { type ZepResponse } from '@/services/serviceResult';
import { changingLead, given, read, write } from '@/services/shapes/requests';
import {
  bodyData,
  confirmed,
  firstOfData,
  fixedText,
  quiet,
  quietOr,
  wholeBody,
  writeFailure,
} from '@/services/shapes/zepShapes';

// Who gets a lead: by hand, or by the outlet's sequence. The rules of the smart allocation stand in a file of their own.

export type OwnerChange = {
  owner_id: string;
  owner_name: string;
};

export const postReassignEnquiry = confirmed(
  changingLead(write('ZEP_ENQUIRIES', 'OWNER_RESSIGNMENT', given<OwnerChange & { id: string }>)),
  wholeBody<ZepResponse>,
  writeFailure('OWNER_ASSIGNMENT'),
);
export const postBulkReassignEnquiry = fixedText(
  changingLead(write('ZEP_ENQUIRIES', 'BULK_OWNER_REASSIGNMENT', given<OwnerChange & { ids: string[] }>)),
  wholeBody<ZepResponse>,
);

// The outlet's sequence for new leads

export type SequenceOwner = OwnerChange & {
  /** How many leads the person is passed over for. */
  skip: number;
  designationCode: string;
};

export type LeadAllocationOwner = SequenceOwner & {
  lead_assigned_today?: number;
  open_leads?: number;
  /** 1 for whoever got the latest lead */
  last_assigned?: number;
};

/** Owners in their order. Team leaders and managers take part only when these say 1. */
type Sequence<Owner> = {
  owners: Owner[];
  assignToTL: number;
  assignToSM: number;
};

export type LeadAllocationRecord = Sequence<LeadAllocationOwner> & {
  all_sm_list: LeadAllocationOwner[];
  all_tl_list: LeadAllocationOwner[];
};

export type LeadAllocationChangeRequest = Sequence<SequenceOwner> & {
  outletId: string;
  lob: string;
};

export const fetchLeadAllocationList = quiet(
  read('ZEP_ENQUIRIES', 'GET_LEAD_ALLOCATION_LIST', () => {
    const { currentOutlet, userDetails } = store.getState().auth;
    return { outletId: currentOutlet?._id, lob: userDetails.lob };
  }),
  firstOfData<LeadAllocationRecord>,
);
export const postChangeLeadAllocationList = fixedText(
  write('ZEP_ENQUIRIES', 'CHANGE_LEAD_ALLOCATION_LIST', given<LeadAllocationChangeRequest>),
  wholeBody<ZepResponse>,
  'Error in Change Lead Allocation API',
);

/** Minutes after which a lead that nobody attends to goes to someone else. */
export type ReassignTimer = {
  timer_data?: number | string;
};

export const fetchLeadAllocationReassignTimer = quietOr(
  read('ZEP_ENQUIRIES', 'GET_LEAD_ALLOCATION_REASSIGN_TIMER'),
  bodyData<ReassignTimer>,
  'Error in Get Lead Allocation Reassign Timer API',
  'body',
);
export const postSaveLeadAllocationReassignTimer = quietOr(
  write('ZEP_ENQUIRIES', 'SAVE_LEAD_ALLOCATION_REASSIGN_TIMER', given<ReassignTimer>),
  wholeBody<ZepResponse>,
  'Error in Save Lead Allocation Reassign Timer API',
  'body',
);
