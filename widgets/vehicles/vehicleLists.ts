import { Config } from '@/core/settings/config';
import { type OptionItem } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { FetchType } from '@/services/fetchType';
import {
  fetchColorList,
  fetchManufactureList,
  fetchModelList,
  fetchVarinatList,
} from '@/services/masters/catalogue';
import { type ServiceResult } from '@/services/serviceResult';
import { isEmptyCache } from '@/services/shapes/cachedList';

// Loads the lists for choosing a vehicle in a form: makers, models, variants and colours. Lists that are stored on the
// device are used first.

/**
 * Creates the "Others" entry, the last one in the lists of makers and models for a customer's present vehicle. If it is
 * chosen, the name can be typed.
 */
const others = (_id: string): OptionItem => ({
  _id,
  value: t('createEnquiry.vehicleInformation.placeholders.others'),
});
export const manufactureOtherDropDownValue = () => others(Config.MANUFACTURE_OTHERS_ID);
export const modelOtherDropDownValue = () => others(Config.MODEL_OTHERS_ID);

/**
 * Puts the "Others" entry at the end of a list, even if the service already includes it elsewhere. Without a network
 * and a stored list, "Others" is the only entry, so the list is reported as incomplete.
 */
async function endingWith(last: OptionItem, request: Promise<ServiceResult<OptionItem[]>>) {
  const result = await request;
  if (result.error) return result;
  const listed = result.data?.filter(({ _id }) => _id !== last._id) ?? [];
  return { ...result, data: [...listed, last], isPartMissing: isEmptyCache(result) };
}

/** Loads the models of the maker whose vehicles the outlet sells. */
export const getModelList = () => fetchModelList()(FetchType.OFFLINE);

/**
 * Loads the variants of a model. Without `manufactureCode`, the model must belong to the maker whose vehicles the
 * outlet sells.
 */
export const getVariantList = (query: { modelCode: string; manufactureCode?: string }) =>
  fetchVarinatList(query)(FetchType.OFFLINE);

export const getColorList = (modelCode: string, variantCode: string) =>
  fetchColorList({ modelCode, variantCode })(FetchType.OFFLINE);

export const getManufactureList = () =>
  endingWith(manufactureOtherDropDownValue(), fetchManufactureList()(FetchType.OFFLINE));

export const getModelListForManufacture = (manufactureCode: string) =>
  endingWith(modelOtherDropDownValue(), fetchModelList({ manufactureCode })(FetchType.OFFLINE));
