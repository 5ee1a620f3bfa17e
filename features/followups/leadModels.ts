import { isRequired } from '@/core/settings/remoteSettings';
import { eachOnce, getPreferedModelList, type OptionItem } from '@/core/values/selection';
import { refusalOf } from '@/features/leads/allowedActions';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type Fault } from '@/widgets/form/passes';

/** Returns the models that a lead names, each only once. */
export const setModelListFromEnquiryPreference = (
  lead: Parameters<typeof getPreferedModelList>[0],
): OptionItem[] => eachOnce(getPreferedModelList(lead).selectedList);

/**
 * Returns the fault of an enquiry that isn't open. The follow-up form offers only open statuses, so it would reopen a
 * sold or lost enquiry.
 */
export function closedFault(lead: EnquiryRecord | null): Fault {
  const refusal = lead ? refusalOf('ADD_ENQNUIRY_FOLLOWUP', lead) : undefined;
  return [refusal !== undefined, () => refusal ?? ''];
}

/** Returns the fault of a lead without a variant, if the market requires one before anything else is recorded. */
export const variantFault = (lead: EnquiryRecord | null): Fault => [
  isRequired('ADD_FOLLOWUP_VARIANT') && !(lead?.variant && lead.variant_code),
  'addFollowUps.errors.variantMissingError',
];
