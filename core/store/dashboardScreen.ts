import { createSlice } from '@reduxjs/toolkit';
import { replaceField } from './replaceField';

export type DashboardData = {
  requestToLost: number;
  openEnquiries: number;
  pendingPrebooking: number;
  prebooking: number;
  requestToReopen: number;
  unProcessedLeads: number;
  /**
   * Number of follow-ups that are due today or earlier, whatever day is selected on the home screen. Until all of them
   * are done, other features can be locked for sales executives.
   */
  enquiryFollowupDue: number;
  /** True once `enquiryFollowupDue` has been loaded. Before that, its value 0 doesn't mean that no follow-up is due. */
  isFollowupDueKnown?: boolean;
  enquiryFollowupDone: number;
  prebookingFollowupDue: number;
  prebookingFollowupDone: number;
  booked: number;
  hot: number;
  cold: number;
  warm: number;
  notYetDecided: number;
  /** Missing until the number has been loaded */
  pendingBooking?: number;
  invoiced?: number;
  delivered?: number;
};

/** The results of the current month, and its targets. */
export type TargetConversionData = {
  enquiry: number;
  grossBooking: number;
  netRetail: number;
  /** Unused second name of `netRetail`. It stays, because it is part of the initial state, which is stored. */
  netRetails?: number;
  accessories: number;
  prebooking: number;
  target: { enquiry: number; grossBooking: number; netRetail: number; accesories: number };
};

export const dashboardInitialData: DashboardData = {
  requestToLost: 0,
  openEnquiries: 0,
  pendingPrebooking: 0,
  prebooking: 0,
  requestToReopen: 0,
  unProcessedLeads: 0,
  enquiryFollowupDue: 0,
  enquiryFollowupDone: 0,
  prebookingFollowupDue: 0,
  prebookingFollowupDone: 0,
  booked: 0,
  hot: 0,
  cold: 0,
  warm: 0,
  notYetDecided: 0,
};

export const targetConversionInitialData: TargetConversionData = {
  enquiry: 0,
  grossBooking: 0,
  netRetail: 0,
  netRetails: 0,
  accessories: 0,
  prebooking: 0,
  target: { enquiry: 0, grossBooking: 0, netRetail: 0, accesories: 0 },
};

const initialState = {
  dashboardData: dashboardInitialData,
  targetConversionData: targetConversionInitialData,
};

const replace = replaceField<typeof initialState>();

/** The latest numbers of the home screen. They are stored, so that they show at once when the app is next started. */
const slice = createSlice({
  name: 'dashboardScreen',
  initialState,
  reducers: {
    setDashboardData: replace('dashboardData'),
    setTargetConversionData: replace('targetConversionData'),
    resetDashboardData: () => initialState,
  },
});

export const { setDashboardData, setTargetConversionData, resetDashboardData } = slice.actions;
export const dashboardScreenReducer = slice.reducer;
