import { mandatoryConfigurationFromGrowthBook } from '@/core/settings/remoteSettings';
import { getPreferedModelList, type OptionItem } from '@/core/values/selection';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { type Fault } from '@/widgets/form/passes';

/** The models that a lead names, each once. */
export const setModelListFromEnquiryPreference = (
  lead: Parameters<typeof getPreferedModelList>[0],
): OptionItem[] => {
  const models = getPreferedModelList(lead).selectedList;
  return models.filter(({ _id }, place) => models.findIndex(model => model._id === _id) === place);
};

/** Some markets want the variant in the lead before anything else is recorded. */
export const variantFault = (lead: EnquiryRecord | null): Fault => [
  mandatoryConfigurationFromGrowthBook('ADD_FOLLOWUP_VARIANT') && !(lead?.variant && lead.variant_code),
  'addFollowUps.errors.variantMissingError',
];
