import { Config } from '@/core/config';
import {
  setDisableFetchEnquiryList,
  setDisableFetchPrebookingList,
  setEnquiryFilter,
  setPrebookingFilter,
} from '@/core/store/app';
import { store } from '@/core/store/store';

// What a list is to show when it comes up next. It also loads anew then.

export function showOpenEnquiries() {
  store.dispatch(setDisableFetchEnquiryList(false));
  store.dispatch(setEnquiryFilter({ status: [...Config.OPEN_LEAD_STATUS_LIST] }));
}

export function showPrebookings() {
  store.dispatch(setDisableFetchPrebookingList(false));
  store.dispatch(setPrebookingFilter({ prebooking_status: [Config.PREBOOKED_ID] }));
}

export function showBookings() {
  store.dispatch(setDisableFetchPrebookingList(false));
  store.dispatch(setPrebookingFilter({ booking_status: [Config.BOOKED_ID] }));
}
