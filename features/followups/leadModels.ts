import { isRequired } from '@/core/settings/remoteSettings';
import { eachOnce, getPreferedModelList, type OptionItem } from '@/core/values/selection';
import { refusalOf } from '@/features/leads/allowedActions';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type Fault } from '@/widgets/form/passes';

/** Returns the models that a lead contains, without duplicates. */
export const setModelListFromEnquiryPreference = (
  lead: Parameters<typeof getPreferedModelList>[0],
): OptionItem[] => eachOnce(getPreferedModelList(lead).selectedList);

/**
 * Returns a validation error if the enquiry isn't open. A follow-up would reopen a sold or lost enquiry, because the
 * form offers only open statuses.
 */
export function closedFault(lead: EnquiryRecord | null): Fault {
  const refusal = lead ? refusalOf('ADD_ENQNUIRY_FOLLOWUP', lead) : undefined;
  return [refusal !== undefined, () => refusal ?? ''];
}

/**
 * Returns a validation error if the lead has no variant although the market requires one before further steps, such as
 * a follow-up or a reassignment.
 */
export const variantFault = (lead: EnquiryRecord | null): Fault => [
  isRequired('ADD_FOLLOWUP_VARIANT') && !(lead?.variant && lead.variant_code),
  'addFollowUps.errors.variantMissingError',
];
