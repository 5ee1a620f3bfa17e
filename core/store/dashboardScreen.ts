import { createSlice } from '@reduxjs/toolkit';
import { replaceField } from './replaceField';

export const dashboardInitialData = {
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

export const targetConversionInitialData = {
  enquiry: 0,
  grossBooking: 0,
  netRetails: 0,
  accessories: 0,
  prebooking: 0,
  target: { enquiry: 0, grossBooking: 0, netRetail: 0, accesories: 0 },
};

export type DashboardData = typeof dashboardInitialData;
export type TargetConversionData = typeof targetConversionInitialData;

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
