import { router } from 'expo-router';
import {
  type ListFilter,
  setDisableFetchEnquiryList,
  setDisableFetchPrebookingList,
  setEnquiryDateRange,
  setEnquiryFilter,
  setPrebookingDateRange,
  setPrebookingFilter,
} from '@/core/store/app';
import { store } from '@/core/store/store';
import { type Period } from './periods';

// A count leads to the list of what it counts: the list takes over the filter when it comes up. Without a period it
// keeps the range of dates that it has.

export function openEnquiries(filter: ListFilter, period?: Period) {
  store.dispatch(setEnquiryFilter(filter));
  if (period) store.dispatch(setEnquiryDateRange(period));
  store.dispatch(setDisableFetchEnquiryList(false));
  router.push('/enquiry');
}

export function openPrebookings(list: '/prebooking' | '/booking', filter: ListFilter, period?: Period) {
  store.dispatch(setPrebookingFilter(filter));
  if (period) store.dispatch(setPrebookingDateRange(period));
  store.dispatch(setDisableFetchPrebookingList(false));
  router.push(list);
}
