import { createSlice } from '@reduxjs/toolkit';
import { replaceField } from './replaceField';

export type DashboardData = {
  requestToLost: number;
  openEnquiries: number;
  pendingPrebooking: number;
  prebooking: number;
  requestToReopen: number;
  unProcessedLeads: number;
  /** Up to today. Executives with any are led to these first, whatever day they look at. */
  enquiryFollowupDue: number;
  /** Its 0 is an answer, not the lack of one. */
  isFollowupDueKnown?: boolean;
  enquiryFollowupDone: number;
  prebookingFollowupDue: number;
  prebookingFollowupDone: number;
  booked: number;
  hot: number;
  cold: number;
  warm: number;
  notYetDecided: number;
  /** Absent until the first answer. */
  pendingBooking?: number;
  invoiced?: number;
  delivered?: number;
};

/** What the current month has brought, and what it should bring. */
export type TargetConversionData = {
  enquiry: number;
  grossBooking: number;
  netRetail: number;
  /** The initial record's other name for it, kept in the stored state; only `netRetail` is read and written. */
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

/** The counts as last fetched: they show at once on the next start. */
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
