import { type UnknownAction } from '@reduxjs/toolkit';
import { sessionSignal, whenNothingIsAsked } from '@/core/http/client';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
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
import { formatError, type ServiceResult } from './serviceResult';
import { isFromCache } from './shapes/cachedList';
import { type MasterRows } from './shapes/mastersShapes';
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
 * Number of lists to load at the same time. Phones and browsers open only a few connections to a host. Some must stay
 * free for a screen that the user opens during the prefetch.
 */
const atOnce = 4;

/**
 * Fills the device's cache with the lists of choices that forms need, so that the forms work offline. This isn't
 * urgent, so the home screen's requests go first. If a list can't be loaded, the cache keeps the old one.
 */
export async function fetchOfflineData(): Promise<void> {
  const { lob, outletId } = scope();
  const userId = store.getState().auth.userDetails.userId;
  const session = sessionSignal();

  /**
   * Tells whether the session, the user and the outlet are still the same. Otherwise, the loaded lists must not be
   * stored, because they belong to another user or outlet.
   */
  const isStillWanted = () =>
    !session.aborted && scope().outletId === outletId && store.getState().auth.userDetails.userId === userId;

  const list =
    <Item>(ask: () => Promise<ServiceResult<Item[], unknown>>, setList: (list: Item[]) => UnknownAction) =>
    async () => {
      if (!isStillWanted()) return;
      try {
        const result = await ask();
        // Don't store a result that comes from the cache: it may be empty, or contain more than the requested list.
        if (result.error || !Array.isArray(result.data) || isFromCache(result) || !isStillWanted()) return;
        store.dispatch(setList(result.data));
      } catch (error) {
        console.warn('Error fetching a master list:', formatError(error));
      }
    };

  const { ONLINE } = FetchType;
  const events = { sort: 'status', lob, dealerCode: outletId };
  const genders = `IDN/category/employee_gender${isOn('GENDER_LOB') ? query({ lob }) : ''}`;

  const lists = [
    list(() => fetchCustomerTypeList()(ONLINE), setCustomerTypeList),
    list(() => fetchCompanyTypeList()(ONLINE), setCompanyTypeList),
    list(() => fetchRepresentativeRoleList()(ONLINE), setRepresentativeRoleList),
    list(() => fetchProfessionList()(ONLINE), setProfessionTypeList),
    list(() => fetchReasonForPurchaseList()(ONLINE), setReasonForPurchaseList),
    list(() => fetchFleetPurchaseTypeList()(ONLINE), setFleetPurchaseList),
    list(() => fetchCompanyLegalFormList()(ONLINE), setCompanyLegalFormList),
    list(() => fetchSourceList()(ONLINE), setSourceList),
    list(() => fetchEventCodeList(query({ ...events, status: 1 }))(ONLINE), setEventCodeList),
    list(() => fetchAllModelList(), setModelList),
    list(() => rawRows(fetchAllVarinatList()), setAllVariantList),
    list(() => rawRows(fetchAllColorList()), setAllColorList),
    list(() => fetchBuyerTypeList()(ONLINE), setBuyerTypeList),
    list(() => fetchPaymentModeListfinanceType()(ONLINE), setFinanceTypeList),
    list(() => fetchEnquiryNextFollowupModeList()(ONLINE), setFollowupModeList),
    list(() => fetchFollowupActivity({ enquiry_followup: 'Y' })(ONLINE), setFollowupStageList),
    list(() => fetchManufactureList()(ONLINE), setManufactureList),
    list(() => fetchEventCodeList(query({ ...events, status: 2 }))(ONLINE), setInActiveEventCodeList),
    list(() => fetchGenderList(genders)(ONLINE), setGenderList),
    list(() => fetchSalesExecutiveList()(ONLINE), setSalesExecutiveList),
    list(() => fetchTeamLeaderList()(ONLINE), setTeamLeaderList),
    list(() => fetchShowRoomsManagerList()(ONLINE), setShowRoomsManagerList),
    list(() => fetchSalesExecutivesUnderTeamLeader()(ONLINE), setSalesExecutivesUnderTeamLeaderList),
    list(() => fetchLeadModeList()(ONLINE), setLeadModeList),
  ].values();
  await whenNothingIsAsked();
  if (!isStillWanted()) return;
  // Show the toast only now: rendering it earlier would delay the home screen.
  const id = `offline-lists-${Date.now()}`;
  toast.loading(`${t('common.topheaders.synchronizingData')} ...`, { id });
  await Promise.all(
    Array.from({ length: atOnce }, async () => {
      for (const fetchList of lists) await fetchList();
    }),
  );
  toast.dismiss(id);
}

/**
 * Returns the original rows instead of options. Variants and colours are cached as rows, because the forms filter them
 * by codes that options don't have.
 */
async function rawRows<Row>(
  answer: Promise<ServiceResult<unknown, string, MasterRows<Row>>>,
): Promise<ServiceResult<Row[]>> {
  const result = await answer;
  return result.error ? result : { error: false, data: result.response?.data };
}
