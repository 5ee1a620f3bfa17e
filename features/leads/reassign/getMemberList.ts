import { isOn } from '@/core/settings/remoteSettings';
import { FetchType } from '@/services/fetchType';
import { fetchMembersBasedOnRole } from '@/services/masters/people';

const fetchMembers = (appendCodeInDisplayLabel: boolean) =>
  fetchMembersBasedOnRole({
    concatenateDealerCode: true,
    appendUserIdToList: isOn('APPEND_ASSIGN_TO_SELF_IN_GET_MEMBERS_LIST'),
    appendCodeInDisplayLabel,
  })(FetchType.OFFLINE);

/** The people to whom the user may give enquiries, by their owner ids. The market decides whether their codes show. */
export const getMemberList = () => fetchMembers(isOn('APPEND_USER_ID_ON_USER_LIST_DISPLAY_LABEL'));

/** The same for forms, which never show the codes. */
export const getMemberListWithoutCodes = () => fetchMembers(false);
