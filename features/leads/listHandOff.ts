import { router } from 'expo-router';
import { Config } from '@/core/settings/config';
import {
  type ListDateRange,
  type ListFilter,
  reloadEnquiryList,
  reloadPrebookingList,
  setEnquiryDateRange,
  setEnquiryFilter,
  setPrebookingDateRange,
  setPrebookingFilter,
} from '@/core/store/app';
import { store } from '@/core/store/store';

// Other screens use these functions to set the filter and date range of a list. The list applies them and reloads as
// soon as it is in view.

function handOverEnquiries(filter: ListFilter, range?: ListDateRange) {
  store.dispatch(setEnquiryFilter(filter));
  if (range) store.dispatch(setEnquiryDateRange(range));
  store.dispatch(reloadEnquiryList());
}

function handOverPrebookings(filter: ListFilter, range?: ListDateRange) {
  store.dispatch(setPrebookingFilter(filter));
  if (range) store.dispatch(setPrebookingDateRange(range));
  store.dispatch(reloadPrebookingList());
}

export function openEnquiries(filter: ListFilter, range?: ListDateRange) {
  handOverEnquiries(filter, range);
  router.push('/enquiry');
}

/** Shows the enquiry list with a filter, and closes the screens above the list. Called when a form is finished. */
export function returnToEnquiries(filter: ListFilter, range?: ListDateRange) {
  handOverEnquiries(filter, range);
  router.dismissTo('/enquiry');
}

export function openPrebookings(list: '/prebooking' | '/booking', filter: ListFilter, range?: ListDateRange) {
  handOverPrebookings(filter, range);
  router.push(list);
}

// The filters with which the lists open from the tab bar or the menu

export const showOpenEnquiries = () => handOverEnquiries({ status: [...Config.OPEN_LEAD_STATUS_LIST] });

export const showPrebookings = () => handOverPrebookings({ prebooking_status: [Config.PREBOOKED_ID] });

export const showBookings = () => handOverPrebookings({ booking_status: [Config.BOOKED_ID] });
