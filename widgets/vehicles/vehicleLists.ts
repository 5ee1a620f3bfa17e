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

// What the forms offer when a vehicle is chosen level by level. The device's own lists answer first.

/** The last entry among the makers and models of a customer's present vehicle: the name is typed then. */
const others = (_id: string): OptionItem => ({
  _id,
  value: t('createEnquiry.vehicleInformation.placeholders.others'),
});
export const manufactureOtherDropDownValue = () => others(Config.MANUFACTURE_OTHERS_ID);
export const modelOtherDropDownValue = () => others(Config.MODEL_OTHERS_ID);

/** Some services have that entry in their own lists, too. Alone it is there without network, and the others are missing. */
async function endingWith(last: OptionItem, request: Promise<ServiceResult<OptionItem[]>>) {
  const result = await request;
  if (result.error) return result;
  const listed = result.data?.filter(({ _id }) => _id !== last._id) ?? [];
  return { ...result, data: [...listed, last], isPartMissing: isEmptyCache(result) };
}

/** Those of the maker whose vehicles the outlet sells. */
export const getModelList = () => fetchModelList()(FetchType.OFFLINE);

/** Without a maker, those of the outlet's own. */
export const getVariantList = (query: { modelCode: string; manufactureCode?: string }) =>
  fetchVarinatList(query)(FetchType.OFFLINE);

export const getColorList = (modelCode: string, variantCode: string) =>
  fetchColorList({ modelCode, variantCode })(FetchType.OFFLINE);

export const getManufactureList = () =>
  endingWith(manufactureOtherDropDownValue(), fetchManufactureList()(FetchType.OFFLINE));

export const getModelListForManufacture = (manufactureCode: string) =>
  endingWith(modelOtherDropDownValue(), fetchModelList({ manufactureCode })(FetchType.OFFLINE));
