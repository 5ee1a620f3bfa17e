import { getPreferedModelList, type OptionItem } from '@/core/values/selection';

/** The models that a lead names, each once. */
export const setModelListFromEnquiryPreference = (
  lead: Parameters<typeof getPreferedModelList>[0],
): OptionItem[] => {
  const models = getPreferedModelList(lead).selectedList;
  return models.filter(({ _id }, place) => models.findIndex(model => model._id === _id) === place);
};
