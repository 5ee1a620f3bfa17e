import { isOn } from '@/core/settings/remoteSettings';
import { FetchType } from '@/services/fetchType';
import { fetchMembersBasedOnRole } from '@/services/masters/people';

const fetchMembers = (appendCodeInDisplayLabel: boolean, outletId?: string) =>
  fetchMembersBasedOnRole({
    outletId,
    concatenateDealerCode: true,
    appendUserIdToList: isOn('APPEND_ASSIGN_TO_SELF_IN_GET_MEMBERS_LIST'),
    appendCodeInDisplayLabel,
  })(FetchType.OFFLINE);

/**
 * The people to whom the user may give enquiries, by their owner ids: those of the enquiry's own outlet, as nobody else
 * can get it. The market decides whether their codes show.
 */
export const getMemberList = (outletId?: string) =>
  fetchMembers(isOn('APPEND_USER_ID_ON_USER_LIST_DISPLAY_LABEL'), outletId);

/** The same for forms, which never show the codes. */
export const getMemberListWithoutCodes = (outletId?: string) => fetchMembers(false, outletId);
