import { isRequired } from '@/core/settings/remoteSettings';
import { eachOnce, getPreferedModelList, type OptionItem } from '@/core/values/selection';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type Fault } from '@/widgets/form/passes';

/** The models that a lead names, each once. */
export const setModelListFromEnquiryPreference = (
  lead: Parameters<typeof getPreferedModelList>[0],
): OptionItem[] => eachOnce(getPreferedModelList(lead).selectedList);

/** Some markets want the variant in the lead before anything else is recorded. */
export const variantFault = (lead: EnquiryRecord | null): Fault => [
  isRequired('ADD_FOLLOWUP_VARIANT') && !(lead?.variant && lead.variant_code),
  'addFollowUps.errors.variantMissingError',
];
