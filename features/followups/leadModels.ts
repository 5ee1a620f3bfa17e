import { isRequired } from '@/core/settings/remoteSettings';
import { eachOnce, getPreferedModelList, type OptionItem } from '@/core/values/selection';
import { refusalOf } from '@/features/leads/allowedActions';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type Fault } from '@/widgets/form/passes';

/** The models that a lead names, each once. */
export const setModelListFromEnquiryPreference = (
  lead: Parameters<typeof getPreferedModelList>[0],
): OptionItem[] => eachOnce(getPreferedModelList(lead).selectedList);

/** Only an open enquiry is followed up: the form offers open statuses, which would bring a sold or lost one back. */
export function closedFault(lead: EnquiryRecord | null): Fault {
  const refusal = lead ? refusalOf('ADD_ENQNUIRY_FOLLOWUP', lead) : undefined;
  return [refusal !== undefined, () => refusal ?? ''];
}

/** Some markets want the variant in the lead before anything else is recorded. */
export const variantFault = (lead: EnquiryRecord | null): Fault => [
  isRequired('ADD_FOLLOWUP_VARIANT') && !(lead?.variant && lead.variant_code),
  'addFollowUps.errors.variantMissingError',
];
