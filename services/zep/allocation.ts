import { store } from '@/core/store/store';
import { type ServerMessage, serverMessage, type ZepResponse } from '@/services/serviceResult';
import { get, given, pathPiece, read, write } from '@/services/shapes/requests';
import {
  bodyData,
  confirmed,
  firstOfData,
  fixedText,
  passThrough,
  quiet,
  quietOr,
  saying,
  wholeBody,
  writeFailure,
} from '@/services/shapes/zepShapes';

// Who gets a lead: by hand, by the outlet's sequence, or by the rules of the smart allocation

export interface OwnerChange {
  owner_id: string;
  owner_name: string;
}

export const postReassignEnquiry = confirmed(
  write('ZEP_ENQUIRIES', 'OWNER_RESSIGNMENT', given<OwnerChange & { id: string }>),
  wholeBody<ZepResponse>,
  writeFailure('OWNER_ASSIGNMENT'),
);
export const postBulkReassignEnquiry = fixedText(
  write('ZEP_ENQUIRIES', 'BULK_OWNER_REASSIGNMENT', given<OwnerChange & { ids: string[] }>),
  wholeBody<ZepResponse>,
);

// The outlet's sequence for new leads

/** Owners in order, and who stands in when none is there. */
export interface OwnerSequence {
  owners?: OwnerChange[];
  assignToTL?: number;
  assignToSM?: number;
  all_sm_list?: unknown[];
  all_tl_list?: unknown[];
}

export const fetchLeadAllocationList = quiet(
  read('ZEP_ENQUIRIES', 'GET_LEAD_ALLOCATION_LIST', () => {
    const { currentOutlet, userDetails } = store.getState().auth;
    return { outletId: currentOutlet?._id, lob: userDetails.lob };
  }),
  firstOfData<OwnerSequence>,
);
export const postChangeLeadAllocationList = fixedText(
  write('ZEP_ENQUIRIES', 'CHANGE_LEAD_ALLOCATION_LIST', given<object>),
  wholeBody<ZepResponse>,
  'Error in Change Lead Allocation API',
);

/** Minutes after which a lead that nobody attends to goes to someone else. */
export interface ReassignTimer {
  timer_data?: number | string;
}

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

// Smart allocation

/** Some of its answers carry their text within `data`. */
type WithInnerMessage = ZepResponse<{ message?: string }>;

export const fetchSmartLeadAllocationRules = quiet(
  get('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_RULES'),
  bodyData<unknown[]>,
);
export const fetchSmartLeadAllocationConfig = passThrough(
  get('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_CONFIG', (outletId: string) => `${pathPiece(outletId)}/sm-view`),
  bodyData<object>,
);
export const resetSmartLeadAllocationConfig = saying(
  passThrough(
    write(
      'ZEP_ENQUIRIES',
      'LEAD_ALLOCATION_CONFIG',
      (_outletId: string) => undefined,
      outletId => `${pathPiece(outletId)}/reset`,
    ),
    (body: WithInnerMessage) => body.data,
    (body): ServerMessage => serverMessage(body) ?? serverMessage(body.data),
  ),
  (body): ServerMessage => serverMessage(body.data) ?? serverMessage(body),
);
export const activateSmartLeadDistributionRule = saying(
  passThrough(
    write(
      'ZEP_ENQUIRIES',
      'LEAD_ALLOCATION_CONFIG',
      given<{ outletId: string; activeRuleId: string }>,
      () => 'activate-rule',
    ),
    bodyData<unknown>,
  ),
  serverMessage,
);
export const postSmartLeadAllocationConfig = saying(
  passThrough(
    write('ZEP_ENQUIRIES', 'LEAD_ALLOCATION_CONFIG', given<object>, () => 'save'),
    bodyData<unknown>,
  ),
  serverMessage,
);
