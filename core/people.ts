import { store } from './store/store';

type Name = string | null | undefined;

/** The blank after the first name is always there. */
export function concatenateName(first: Name, middle: Name, last: Name): string {
  return `${first ?? ''} ${middle ? `${middle} ` : ''}${last ?? ''}`;
}

export const getUserDesignation = () => store.getState().auth.userDetails.designation;

export const isSalesExecutive = () => getUserDesignation() === 'SE';
export const isTeamLead = () => getUserDesignation() === 'TL';
export const isShowroomManger = () => getUserDesignation() === 'SM';
export const isGeneralManager = () => getUserDesignation() === 'SALESGM';

/** Hides a customer's personal data on the screen. */
export const generateStarForTextPrivacy = (text: string | null | undefined) =>
  text ? '*'.repeat(text.length) : 'N/A';
