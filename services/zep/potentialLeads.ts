import { leadSourceFields, type SourceFields } from '@/core/enquiry/enquiryFields';
import { asDay, asFlag, asId, asRecord, asText, type Read } from '@/core/values/readers';
import { firstMessage } from '@/services/serviceResult';
import { given, read, write } from '@/services/shapes/requests';
import { confirmed, fixedText, inBody, saying, toasting, wholeBody } from '@/services/shapes/zepShapes';
import { type OwnerChange } from './allocation';
import { asPageOf, type ListPayload } from './leadRecords';

const asPotentialLead = asRecord(
  { _id: asId },
  {
    ...leadSourceFields,
    potential_enquiry_id: asText,
    first_name: asText,
    middle_name: asText,
    last_name: asText,
    Phone: asText,
    Email: asText,
    model_code: asText,
    model: asText,
    lead_mode: asText,
    remark: asText,
    status: asText,
    lead_status: asText,
    converted_to_enquiry: asFlag,
    submitted_on: asDay,
    outlet_id: asText,
    owner_id: asText,
    owner_name: asText,
  },
);
export type PotentialLeadRecord = Read<typeof asPotentialLead>;

export const getPotentialLeads = toasting(
  read('ZEP_ENQUIRIES', 'POTENTIAL_LEAD_LIST', given<ListPayload>),
  inBody(asPageOf(asPotentialLead)),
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
  wholeBody,
  'Error in Create Potential Lead Api',
);
export const postPotentialLeadStatusChange = confirmed(
  write('ZEP_ENQUIRIES', 'UPDATE_POTENTIAL_LEAD', given<{ id: string; status: string | number }>),
  wholeBody,
);
export const postPotentialLeadOwnerChange = saying(
  fixedText(
    write('ZEP_ENQUIRIES', 'POTENTIAL_OWNER_REASSIGNMENT', given<OwnerChange & { id: string }>),
    wholeBody,
  ),
  firstMessage,
);
