import { Config } from '@/core/settings/config';
import { idOf, textOf } from '@/core/values/selection';
import { sourceFields } from '@/services/masters/subSources';
import { type PotentialLeadPayload } from '@/services/zep/potentialLeads';
import { type PersonalInfo } from './potentialLeadState';

/** Returns the request that creates a potential lead. Texts are sent as they were typed. */
export const generatePaylaodForPotentialLead = (
  lead: PersonalInfo,
  outletId: string,
): PotentialLeadPayload => ({
  outletId,
  lead_mode_id: Config.LEAD_MODE_ID,
  owner_id: idOf(lead.memberValue),
  owner_name: textOf(lead.memberValue),
  Email: lead.email,
  Phone: lead.mobileNumber,
  first_name: lead.firstName,
  middle_name: lead.middleName,
  last_name: lead.lastName,
  model_code: idOf(lead.modelValue),
  model: textOf(lead.modelValue),
  remark: lead.remarks,
  ...sourceFields(lead),
});
