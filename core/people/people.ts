import { Config } from '@/core/settings/config';
import { store } from '@/core/store/store';

type Name = string | null | undefined;

/** The blank after the first name is always there. */
export function concatenateName(first: Name, middle: Name, last: Name): string {
  return `${first ?? ''} ${middle ? `${middle} ` : ''}${last ?? ''}`;
}

/** The outlet at which the user works now */
export const currentOutletId = () => store.getState().auth.currentOutlet?._id ?? '';

export const getUserDesignation = () => store.getState().auth.userDetails.designation;

export const isSalesExecutive = () => getUserDesignation() === Config.SALES_EXECUTIVE_DESIGNATION_CODE;
export const isTeamLead = () => getUserDesignation() === Config.TEAM_LEADER_DESIGNATION_CODE;
export const isShowroomManger = () => getUserDesignation() === Config.SHOW_ROOM_MANAGER_DESIGNATION_CODE;
export const isGeneralManager = () => getUserDesignation() === Config.GENERAL_MANAGER_DESIGNATION_CODE;

/** Hides a customer's personal data on the screen. */
export const generateStarForTextPrivacy = (text: string | null | undefined) =>
  text ? '*'.repeat(text.length) : 'N/A';
