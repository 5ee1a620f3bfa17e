import { isFeatureEnabledGrowthBook, getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type LeadSource, type Profession, type SubProfession } from '@/core/store/localData';
import { type OptionItem } from '@/core/values/selection';
import { type ServiceResult, type ZepResponse } from '@/services/serviceResult';
import { asFromCache, cachedList, isFromCache, isInternetKnown } from '@/services/shapes/cachedList';
import { givenOrEmpty, read } from '@/services/shapes/requests';
import { payloadRequired, plain, readFailure, rows } from '@/services/shapes/zepShapes';

type ValueRow = { _id: string; value: string };
const asOption = ({ _id, value }: ValueRow): OptionItem => ({ _id, value });

// Follow-ups

export const fetchEnquiryNextFollowupModeList = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'LEAD_FOLLOW_UP_MODE_LIST'),
    (row: { id: string; followup_mode: string }): OptionItem => ({ _id: row.id, value: row.followup_mode }),
  ),
  cached: lists => lists.followupModeList,
});
/** The cache holds the stages of enquiries, whatever the filter asks for. */
export const fetchFollowupActivity = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'FOLLOW_UP_STAGE_LIST', (filter: FollowupFilter = {}) => ({
      ...filter,
      application: 'DLRA',
    })),
    (row: { id: string; action_name: string }): OptionItem => ({ _id: row.id, value: row.action_name }),
  ),
  cached: lists => lists.followupStageList,
});

export type FollowupFilter = {
  enquiry_followup?: 'Y';
  prebooking_followup?: 'Y';
};

// Statuses

export const fetchLeadStatusList = rows(
  read('ZEP_FOLLOWUP', 'LEAD_STATUS_LIST', (extra: FollowupFilter & { application?: string } = {}) => ({
    application: 'DLRA',
    ...extra,
  })),
  (row: { id: string; lead_status: string }): OptionItem => ({ _id: row.id, value: row.lead_status }),
);

const fetchStatusOfDate = payloadRequired(
  read('ZEP_ENQUIRIES', 'GET_LEAD_STATUS_BY_DATE', (date: string) => ({ likely_purchase_date: date })),
  ({ data }: ZepResponse<{ status_id: string; status_name: string }>): OptionItem[] =>
    data ? [{ _id: data.status_id, value: data.status_name }] : [],
);
/** The one status that a likely purchase date ("YYYY-MM-DD") stands for. */
export const fetchStatusBasedOnDate = async (date: string): ReturnType<typeof fetchStatusOfDate> =>
  isInternetKnown() ? fetchStatusOfDate(date) : asFromCache({ error: false, data: [] } as const);

// Customers

export const fetchCustomerTypeList = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'LEAD_CUSTOMER_TYPE_LIST'),
    (row: { id: string; customer_type: string }): OptionItem => ({ _id: row.id, value: row.customer_type }),
  ),
  cached: lists => lists.customerTypeList,
});
export const fetchProfessionList = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'LEAD_PROFESSION_LIST'),
    (row: { id: string; profession: string; sub_professions?: SubProfession[] }): Profession => ({
      _id: row.id,
      value: row.profession,
      subProfessionList: row.sub_professions ?? null,
    }),
  ),
  cached: lists => lists.professionTypeList,
});
export const fetchReasonForPurchaseList = cachedList({
  isOpen: () => isFeatureEnabledGrowthBook('REASON_FOR_PURCHASE'),
  load: rows(read('ZEP_ENQUIRIES', 'GET_REASON_FOR_PURCHASE', givenOrEmpty<object>), asOption),
  cached: lists => lists.reasonForPurchaseList,
});
export const fetchFleetPurchaseTypeList = cachedList({
  isOpen: () => isFeatureEnabledGrowthBook('FLEET_PURCHASE_TYPE'),
  load: rows(read('ZEP_ENQUIRIES', 'FLEET_PURCHASE_TYPE_LIST', givenOrEmpty<object>), asOption),
  cached: lists => lists.fleetPurchaseList,
});
export const fetchCompanyLegalFormList = cachedList({
  isOpen: () => isFeatureEnabledGrowthBook('COMPANY_LEGAL_FORM'),
  load: rows(read('ZEP_ENQUIRIES', 'COMPANY_LEGAL_FORM', givenOrEmpty<object>), asOption),
  cached: lists => lists.companyLegalFormList,
});

// Payment

const asPaymentMode = (row: { id: string; p_method: string }): OptionItem => ({
  _id: row.id,
  value: row.p_method,
});

/** How a customer means to finance the vehicle. */
export const fetchPaymentModeListfinanceType = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'PAYMEMT_METHOD', () => ({ bookingpaymentdetails: 1 })),
    asPaymentMode,
  ),
  cached: lists => lists.financeTypeList,
});
/** How a booking is paid. */
export const fetchPaymentModeList = rows(
  read('ZEP_ENQUIRIES', 'PAYMEMT_METHOD', () => ({ bookingpaymentdetails: 2 })),
  asPaymentMode,
);

// Where leads come from

type LeadSourceRow = {
  id: string;
  lead_source: string;
  lead_sub_source?: { sub_source_id: string; sub_source: string }[];
};

const fetchSources = cachedList({
  load: rows(read('ZEP_ENQUIRIES', 'LEAD_SOURCE_LIST'), (row: LeadSourceRow): LeadSource => ({
    _id: row.id,
    value: row.lead_source,
    subSourceList:
      row.lead_sub_source?.map(entry => ({ _id: entry.sub_source_id, value: entry.sub_source })) ?? null,
  })),
  cached: lists => lists.sourceList,
});

type SelectableSource = LeadSource & { disabled: boolean };

/** Hidden sources stay in the list, where they can't be picked: older leads still name them. */
function removeEnquirySourceList(sources: LeadSource[] = []): SelectableSource[] {
  const hidden = getValueFromGrowthBook('ENQUIRY_SOURCE_HIDE_LIST').map(String);
  return sources.map(source => ({ ...source, disabled: hidden.includes(String(source._id)) }));
}

type SourceListResult = Awaited<ReturnType<ReturnType<typeof fetchSources>>> & {
  /** What the forms offer. */
  enquiryIgnoreList?: SelectableSource[];
};

export const fetchSourceList =
  () =>
  async (...fetchType: Parameters<ReturnType<typeof fetchSources>>): Promise<SourceListResult> => {
    const result = await fetchSources()(...fetchType);
    if (result.error) return result;
    const enquiryIgnoreList = removeEnquirySourceList(result.data);
    return isFromCache(result)
      ? { error: false, enquiryIgnoreList, response: null }
      : { ...result, enquiryIgnoreList };
  };

/** Those that the forms offer. */
export async function fetchSelectableSources(
  ...fetchType: Parameters<ReturnType<typeof fetchSources>>
): Promise<ServiceResult<SelectableSource[]>> {
  const result = await fetchSourceList()(...fetchType);
  return result.error ? result : { ...result, data: result.enquiryIgnoreList };
}

const loadLeadModes = plain(
  read('ZEP_ENQUIRIES', 'LEAD_MODE_LIST', () => ({})),
  (body: ZepResponse<{ id: string; lead_mode: string }[]>) =>
    body.data?.map((row): OptionItem => ({ _id: row.id, value: row.lead_mode })),
);

export const fetchLeadModeList = cachedList({
  load: async (): Promise<ServiceResult<OptionItem[]>> => {
    const result = await loadLeadModes();
    if (!result.error && result.response) return result;
    return { error: true, message: (result.error && result.message) || readFailure('LEAD_MODE_LIST') };
  },
  cached: lists => lists.leadModeList,
});
