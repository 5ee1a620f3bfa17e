import { type UnknownAction } from '@reduxjs/toolkit';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import {
  setAllColorList,
  setAllVariantList,
  setBuyerTypeList,
  setCompanyLegalFormList,
  setCompanyTypeList,
  setCustomerTypeList,
  setEventCodeList,
  setFinanceTypeList,
  setFleetPurchaseList,
  setFollowupModeList,
  setFollowupStageList,
  setGenderList,
  setInActiveEventCodeList,
  setLeadModeList,
  setManufactureList,
  setModelList,
  setProfessionTypeList,
  setReasonForPurchaseList,
  setRepresentativeRoleList,
  setSalesExecutiveList,
  setSalesExecutivesUnderTeamLeaderList,
  setShowRoomsManagerList,
  setSourceList,
  setTeamLeaderList,
} from '@/core/store/localData';
import { store } from '@/core/store/store';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { FetchType } from './fetchType';
import {
  fetchAllColorList,
  fetchAllModelList,
  fetchAllVarinatList,
  fetchManufactureList,
} from './masters/catalogue';
import { fetchEventCodeList } from './masters/events';
import {
  fetchSalesExecutiveList,
  fetchSalesExecutivesUnderTeamLeader,
  fetchShowRoomsManagerList,
  fetchTeamLeaderList,
} from './masters/people';
import { fetchGenderList } from './masters/personal';
import { scope } from './masters/scope';
import { fetchBuyerTypeList, fetchCompanyTypeList, fetchRepresentativeRoleList } from './recordStore';
import { type CommonMastersResponse, formatError, type ServiceResult } from './serviceResult';
import { isFromCache } from './shapes/cachedList';
import { query } from './shapes/requests';
import {
  fetchCompanyLegalFormList,
  fetchCustomerTypeList,
  fetchEnquiryNextFollowupModeList,
  fetchFleetPurchaseTypeList,
  fetchFollowupActivity,
  fetchLeadModeList,
  fetchPaymentModeListfinanceType,
  fetchProfessionList,
  fetchReasonForPurchaseList,
  fetchSourceList,
} from './zep/masterLists';

/**
 * Fills the device's cache of master lists, so that the forms work without network. Nobody waits for it. A list that
 * can't be had keeps what the cache holds.
 */
export async function fetchOfflineData(): Promise<void> {
  const id = `offline-lists-${Date.now()}`;
  toast.loading(`${t('common.topheaders.synchronizingData')} ...`, { id });
  const { lob, outletId } = scope();
  const userId = store.getState().auth.userDetails.userId;

  /** Lists of another outlet must not replace those of the one that the user went on to. */
  const isStillWanted = () =>
    scope().outletId === outletId && store.getState().auth.userDetails.userId === userId;

  const keep = async <Item>(
    answer: Promise<ServiceResult<Item[], unknown>>,
    setList: (list: Item[]) => UnknownAction,
  ) => {
    try {
      const result = await answer;
      // An answer from the cache may hold more than its own list, or nothing.
      if (result.error || !Array.isArray(result.data) || isFromCache(result) || !isStillWanted()) return;
      store.dispatch(setList(result.data));
    } catch (fault) {
      console.warn('Error fetching a master list:', formatError(fault));
    }
  };

  const { ONLINE } = FetchType;
  const events = { sort: 'status', lob, dealerCode: outletId };
  const genders = `IDN/category/employee_gender${isFeatureEnabledGrowthBook('GENDER_LOB') ? query({ lob }) : ''}`;

  await Promise.all([
    keep(fetchCustomerTypeList()(ONLINE), setCustomerTypeList),
    keep(fetchCompanyTypeList()(ONLINE), setCompanyTypeList),
    keep(fetchRepresentativeRoleList()(ONLINE), setRepresentativeRoleList),
    keep(fetchProfessionList()(ONLINE), setProfessionTypeList),
    keep(fetchReasonForPurchaseList()(ONLINE), setReasonForPurchaseList),
    keep(fetchFleetPurchaseTypeList()(ONLINE), setFleetPurchaseList),
    keep(fetchCompanyLegalFormList()(ONLINE), setCompanyLegalFormList),
    keep(fetchSourceList()(ONLINE), setSourceList),
    keep(fetchEventCodeList(query({ ...events, status: 1 }))(ONLINE), setEventCodeList),
    keep(fetchAllModelList(), setModelList),
    keep(rawRows(fetchAllVarinatList()), setAllVariantList),
    keep(rawRows(fetchAllColorList()), setAllColorList),
    keep(fetchBuyerTypeList()(ONLINE), setBuyerTypeList),
    keep(fetchPaymentModeListfinanceType()(ONLINE), setFinanceTypeList),
    keep(fetchEnquiryNextFollowupModeList()(ONLINE), setFollowupModeList),
    keep(fetchFollowupActivity({ enquiry_followup: 'Y' })(ONLINE), setFollowupStageList),
    keep(fetchManufactureList()(ONLINE), setManufactureList),
    keep(fetchEventCodeList(query({ ...events, status: 2 }))(ONLINE), setInActiveEventCodeList),
    keep(fetchGenderList(genders)(ONLINE), setGenderList),
    keep(fetchSalesExecutiveList()(ONLINE), setSalesExecutiveList),
    keep(fetchTeamLeaderList()(ONLINE), setTeamLeaderList),
    keep(fetchShowRoomsManagerList()(ONLINE), setShowRoomsManagerList),
    keep(fetchSalesExecutivesUnderTeamLeader()(ONLINE), setSalesExecutivesUnderTeamLeaderList),
    keep(fetchLeadModeList()(ONLINE), setLeadModeList),
  ]);
  toast.dismiss(id);
}

/** Variants and colours are kept as they came: the forms narrow them by codes that options don't have. */
async function rawRows<Row>(
  answer: Promise<ServiceResult<unknown, string, CommonMastersResponse<Row[]>>>,
): Promise<ServiceResult<Row[]>> {
  const result = await answer;
  return result.error ? result : { error: false, data: result.response?.data };
}
