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
 * Loads the people to whom the user can give enquiries, identified by their owner ids. They all belong to the enquiry's
 * outlet, because nobody else can get it. The market decides whether their codes are shown.
 */
export const getMemberList = (outletId?: string) =>
  fetchMembers(isOn('APPEND_USER_ID_ON_USER_LIST_DISPLAY_LABEL'), outletId);

/** Like `getMemberList`, but for forms, which never show the codes. */
export const getMemberListWithoutCodes = (outletId?: string) => fetchMembers(false, outletId);
