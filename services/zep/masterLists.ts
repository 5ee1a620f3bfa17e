import { isOn, getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { type LeadSource, type Profession } from '@/core/store/localData';
import { asId, asListOf, asRecord, asTextOrBlank, mapped } from '@/core/values/readers';
import { type OptionItem } from '@/core/values/selection';
import { type ServiceResult } from '@/services/serviceResult';
import { asFromCache, cachedList, isFromCache, isInternetKnown } from '@/services/shapes/cachedList';
import { asOption, idAndValue } from '@/services/shapes/options';
import { givenOrEmpty, read } from '@/services/shapes/requests';
import { firstInData, inData, payloadRequired, plain, readFailure, rows } from '@/services/shapes/zepShapes';

// Follow-ups

export const fetchEnquiryNextFollowupModeList = cachedList({
  load: rows(read('ZEP_ENQUIRIES', 'LEAD_FOLLOW_UP_MODE_LIST'), asOption('id', 'followup_mode')),
  cached: lists => lists.followupModeList,
});
/**
 * Loads the stages of follow-ups. The filter has no effect on a list from the device's cache, because only the stages
 * for enquiries are cached.
 */
export const fetchFollowupActivity = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'FOLLOW_UP_STAGE_LIST', (filter: FollowupFilter = {}) => ({
      ...filter,
      application: 'DLRA',
    })),
    asOption('id', 'action_name'),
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
  asOption('id', 'lead_status'),
);

const fetchStatusOfDate = payloadRequired(
  read('ZEP_ENQUIRIES', 'GET_LEAD_STATUS_BY_DATE', (date: string) => ({ likely_purchase_date: date })),
  mapped(firstInData(asOption('status_id', 'status_name')), status => [status]),
);
/** Loads the lead status that belongs to a likely purchase date ("YYYY-MM-DD"). */
export const fetchStatusBasedOnDate = async (date: string): ReturnType<typeof fetchStatusOfDate> =>
  isInternetKnown() ? fetchStatusOfDate(date) : asFromCache({ error: false, data: [] } as const);

// Customers

export const fetchCustomerTypeList = cachedList({
  load: rows(read('ZEP_ENQUIRIES', 'LEAD_CUSTOMER_TYPE_LIST'), asOption('id', 'customer_type')),
  cached: lists => lists.customerTypeList,
});
const asSubProfession = asRecord({ sub_professions_id: asId, sub_professions: asTextOrBlank });
export const fetchProfessionList = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'LEAD_PROFESSION_LIST'),
    mapped(
      asRecord({ id: asId, profession: asTextOrBlank }, { sub_professions: asListOf(asSubProfession) }),
      (row): Profession => ({
        _id: row.id,
        value: row.profession,
        subProfessionList: row.sub_professions ?? null,
      }),
    ),
  ),
  cached: lists => lists.professionTypeList,
});
export const fetchReasonForPurchaseList = cachedList({
  isOpen: () => isOn('REASON_FOR_PURCHASE'),
  load: rows(read('ZEP_ENQUIRIES', 'GET_REASON_FOR_PURCHASE', givenOrEmpty<object>), idAndValue),
  cached: lists => lists.reasonForPurchaseList,
});
export const fetchFleetPurchaseTypeList = cachedList({
  isOpen: () => isOn('FLEET_PURCHASE_TYPE'),
  load: rows(read('ZEP_ENQUIRIES', 'FLEET_PURCHASE_TYPE_LIST', givenOrEmpty<object>), idAndValue),
  cached: lists => lists.fleetPurchaseList,
});
export const fetchCompanyLegalFormList = cachedList({
  isOpen: () => isOn('COMPANY_LEGAL_FORM'),
  load: rows(read('ZEP_ENQUIRIES', 'COMPANY_LEGAL_FORM', givenOrEmpty<object>), idAndValue),
  cached: lists => lists.companyLegalFormList,
});

// Payment

const asPaymentMode = asOption('id', 'p_method');

/** Loads the ways in which a customer can finance the vehicle. */
export const fetchPaymentModeListfinanceType = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'PAYMEMT_METHOD', () => ({ bookingpaymentdetails: 1 })),
    asPaymentMode,
  ),
  cached: lists => lists.financeTypeList,
});
/** Loads the ways in which a booking can be paid. */
export const fetchPaymentModeList = rows(
  read('ZEP_ENQUIRIES', 'PAYMEMT_METHOD', () => ({ bookingpaymentdetails: 2 })),
  asPaymentMode,
);

// Where leads come from

const asLeadSource = asRecord(
  { id: asId, lead_source: asTextOrBlank },
  { lead_sub_source: asListOf(asOption('sub_source_id', 'sub_source')) },
);

const fetchSources = cachedList({
  load: rows(
    read('ZEP_ENQUIRIES', 'LEAD_SOURCE_LIST'),
    mapped(asLeadSource, (row): LeadSource => ({
      _id: row.id,
      value: row.lead_source,
      subSourceList: row.lead_sub_source ?? null,
    })),
  ),
  cached: lists => lists.sourceList,
});

type SelectableSource = LeadSource & { disabled: boolean };

/** Disables hidden sources. They stay in the list, because older leads still have them. */
function removeEnquirySourceList(sources: LeadSource[] = []): SelectableSource[] {
  const hidden = getValueFromGrowthBook('ENQUIRY_SOURCE_HIDE_LIST');
  return sources.map(source => ({ ...source, disabled: hidden.includes(source._id) }));
}

type SourceListResult = Awaited<ReturnType<ReturnType<typeof fetchSources>>> & {
  /**
   * The sources for the forms' drop-downs. Despite its name, this list contains all sources; the hidden ones are
   * disabled.
   */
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

/** Loads the lead sources for the forms' drop-downs. */
export async function fetchSelectableSources(
  ...fetchType: Parameters<ReturnType<typeof fetchSources>>
): Promise<ServiceResult<SelectableSource[]>> {
  const result = await fetchSourceList()(...fetchType);
  return result.error ? result : { ...result, data: result.enquiryIgnoreList };
}

const loadLeadModes = plain(
  read('ZEP_ENQUIRIES', 'LEAD_MODE_LIST', () => ({})),
  inData(asListOf(asOption('id', 'lead_mode'))),
);

export const fetchLeadModeList = cachedList({
  load: async (): Promise<ServiceResult<OptionItem[]>> => {
    const result = await loadLeadModes();
    if (!result.error && result.response) return result;
    return { error: true, message: (result.error && result.message) || readFailure('LEAD_MODE_LIST') };
  },
  cached: lists => lists.leadModeList,
});
