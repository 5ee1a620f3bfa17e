import { firstMessage, type ZepResponse } from '@/services/serviceResult';
import { given, write } from '@/services/shapes/requests';
import { confirmed, fixedText, saying, wholeBody } from '@/services/shapes/zepShapes';
import { type OwnerChange } from './allocation';

// The list of potential leads stands with the other lists, their duplicate check with that of enquiries.

export const postCreatePotentialLead = fixedText(
  write('ZEP_ENQUIRIES', 'CREATE_POTENTIAL_LEAD', given<object>),
  wholeBody<ZepResponse>,
  'Error in Create Potential Lead Api',
);
export const postPotentialLeadStatusChange = confirmed(
  write('ZEP_ENQUIRIES', 'UPDATE_POTENTIAL_LEAD', given<{ id: string; status: string | number }>),
  wholeBody<ZepResponse>,
);
export const postPotentialLeadOwnerChange = saying(
  fixedText(
    write('ZEP_ENQUIRIES', 'POTENTIAL_OWNER_REASSIGNMENT', given<OwnerChange & { id: string }>),
    wholeBody<ZepResponse>,
  ),
  firstMessage,
);
