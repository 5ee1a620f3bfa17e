import { type SourceFields } from '@/core/enquiry/enquiryFields';
import { type PotentialLeadDetails } from '@/core/store/app';
import { firstMessage, type ZepResponse } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { confirmed, fixedText, saying, toasting, wholeBody } from '@/services/shapes/zepShapes';
import { type OwnerChange } from './allocation';
import { type ListAnswer, type ListPayload } from './leadRecords';

export type PotentialLeadRecord = PotentialLeadDetails & {
  model?: string;
  lead_mode?: string;
  lead_source?: string;
  lead_sub_source_name?: string;
  lead_source_event_name?: string;
  remark?: string;
  status?: string;
  lead_status?: string;
  converted_to_enquiry?: boolean;
  submitted_on?: string;
  outlet_id?: string;
  owner_id?: string;
  owner_name?: string;
};

export const getPotentialLeads = toasting(
  read('ZEP_ENQUIRIES', 'POTENTIAL_LEAD_LIST', given<ListPayload>),
  wholeBody<ListAnswer<PotentialLeadRecord>>,
);

export type PotentialLeadPayload = Partial<OwnerChange> &
  SourceFields & {
    outletId: string;
    lead_mode_id: string;
    first_name: string;
    middle_name: string;
    last_name: string;
    Email: string;
    Phone: string;
    model_code?: string;
    model?: string;
    remark: string;
  };

export const postCreatePotentialLead = fixedText(
  write('ZEP_ENQUIRIES', 'CREATE_POTENTIAL_LEAD', given<PotentialLeadPayload>),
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
