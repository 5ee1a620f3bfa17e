import { isSalesExecutive } from '@/core/people/people';
import { store, useAppSelector } from '@/core/store/store';
import { isOn } from './remoteSettings';

/**
 * Tells for each element, such as a tab or a drawer entry, whether it is locked while the user has overdue follow-ups.
 */
const lockedWhileDue = {
  'TAB-ENQUIRY': true,
  'TAB-CREATE-ENQUIRY': false,
  'TAB-PREBOOKING': true,
  'TAB-MENU': false,
  'DRAWER-DASHBOARD': false,
  'DRAWER-CREATE-ENQUIRY': false,
  'DRAWER-MY-ACCOUNT': false,
  'DRAWER-SETTING': false,
  'DRAWER-POTENTIAL-LEADS': false,
  'DRAWER-LOGOUT': false,
  'DRAWER-NOTIFICATIONS': true,
  'DRAWER-ENQUIRIES': true,
  'DRAWER-PREBOOKING': true,
  'DRAWER-DAILY-ROASTER': true,
  'DRAWER-VIEW-PERFORMANCE': true,
  'DRAWER-EMI-CALCULATOR': true,
  'DRAWER-EVENT': true,
  'DRAWER-DEFINE-TARGETS': true,
  'DRAWER-HIGH-FIVES': true,
  'DRAWER-DMS-STOCKS': true,
  'DRAWER-LEAD-ALLOCATION': true,
  'DRAWER-ASSIGN-REASSIGN-LEADS': true,
  'DRAWER-REQUEST-TO-LOST-LEADS': true,
  'DRAWER-VAP': true,
  'DRAWER-CREATE-PREBOOKING': true,
  'ENQUIRY-LIST-DATE-FILTER-SORT-BY': true,
  'ENQUIRY-LIST-FOR-DUE-FOLLOWUP': true,
  'ENQUIRY-DETAIL-PREBOOKING-REQUEST': true,
  'DASHBOARD-REQUEST-TO-LOST': true,
  'DASHBOARD-PENDING-PREBOOKING': true,
  'DASHBOARD-REQUEST-TO-REOPEN': true,
  'DASHBOARD-UNPROCESSED-LEADS': true,
  'DASHBOARD-OPEN-ENQUIRIES': true,
  'DASHBOARD-PENDING-BOOKINGS': true,
  'DASHBOARD-PENDING-DELIVERIES': true,
  'DASHBOARD-DELIVERED': true,
  'DASHBOARD-FOLLOWUP-DUE': false,
  'DASHBOARD-CALENDAR-STRIP': true,
  'DASHBOARD-FOLLOWUP-DUE-VS-DONE': true,
  'DASHBOARD-SCHEDULED-TASKS-LIST': true,
  'DASHBOARD-HEADER-NOTIFICATION-BELL': true,
  'DASHBOARD-DISABLE-TOP-TEXT': true,
  'DASHBOARD-WEB-ARRANGEMENT': true,
  'DASHBOARD-WEB-VIEW-PERFORMANCE': true,
  'DASHBOARD-WEB-CALENDAR': true,
  'DRAWER-BOOKING': false,
  'DRAWER-LEAD-SCORE-SETTINGS': false,
} as const;

export type FeatureGateId = keyof typeof lockedWhileDue;

/**
 * Tells whether overdue follow-ups can lock elements for this user. Sales executives must do their overdue follow-ups
 * before most other work.
 */
export const canBeLocked = () => isSalesExecutive() && isOn('ENQUIRY_FOLLOWUP_DUE_DISABLER');

/**
 * Tells whether it is still unknown which elements are locked, because the number of overdue follow-ups hasn't been
 * loaded yet. While the number is loaded again later, the previous one applies.
 */
export const isLockUnknown = () =>
  canBeLocked() && !store.getState().dashboardScreen.dashboardData.isFollowupDueKnown;

export const isEnquiryFollowupDue = () =>
  canBeLocked() && store.getState().dashboardScreen.dashboardData.enquiryFollowupDue > 0;

/**
 * Creates a function that tells whether an element is locked. It returns false for ids that don't start with `family`.
 */
const lockOf = (family: 'TAB-' | 'DRAWER-' | 'DASHBOARD-' | 'ENQUIRY-') => (gate: FeatureGateId) =>
  gate.startsWith(family) && lockedWhileDue[gate] && isEnquiryFollowupDue();

const isTabLocked = lockOf('TAB-');
export const isBottomTabsDisable = (gate: FeatureGateId) =>
  (gate === 'TAB-PREBOOKING' && !isOn('PREBOOKING')) || isTabLocked(gate);
export const isDrawerMenuDisable = lockOf('DRAWER-');
export const isDashboardHeaderDisable = lockOf('DASHBOARD-');
export const isEnquiryListandDetailDisable = lockOf('ENQUIRY-');

/** Tells whether an element is locked. Call it each time, because this depends on the number of overdue follow-ups. */
export const isFeatureDisabled = (gate: FeatureGateId): boolean =>
  isBottomTabsDisable(gate) ||
  isDrawerMenuDisable(gate) ||
  isDashboardHeaderDisable(gate) ||
  isEnquiryListandDetailDisable(gate);

/** Hook version of `isFeatureDisabled`: re-renders when the lock changes. */
export const useFeatureDisabled = (gate: FeatureGateId) => useAppSelector(() => isFeatureDisabled(gate));
