import { Config } from '@/core/settings/config';
import { store } from '@/core/store/store';

type Name = string | null | undefined;

/** Joins the parts of a name. The space after the first name is always there, even if the other parts are missing. */
export function concatenateName(first: Name, middle: Name, last: Name): string {
  return `${first ?? ''} ${middle ? `${middle} ` : ''}${last ?? ''}`;
}

/** Returns the id of the outlet at which the user currently works. */
export const currentOutletId = () => store.getState().auth.currentOutlet?._id ?? '';

export const getUserDesignation = () => store.getState().auth.userDetails.designation;

export const isSalesExecutive = () => getUserDesignation() === Config.SALES_EXECUTIVE_DESIGNATION_CODE;
export const isTeamLead = () => getUserDesignation() === Config.TEAM_LEADER_DESIGNATION_CODE;
export const isShowroomManger = () => getUserDesignation() === Config.SHOW_ROOM_MANAGER_DESIGNATION_CODE;
export const isGeneralManager = () => getUserDesignation() === Config.GENERAL_MANAGER_DESIGNATION_CODE;

/** Replaces a customer's personal data with asterisks. */
export const generateStarForTextPrivacy = (text: string | null | undefined) =>
  text ? '*'.repeat(text.length) : 'N/A';
