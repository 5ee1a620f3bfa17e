import { router } from 'expo-router';
import {
  type ListDateRange,
  type ListFilter,
  setDisableFetchEnquiryList,
  setDisableFetchPrebookingList,
  setEnquiryDateRange,
  setEnquiryFilter,
  setPrebookingDateRange,
  setPrebookingFilter,
} from '@/core/store/app';
import { store } from '@/core/store/store';

// How other screens open a list of their own choice. The list takes over filter and range when it comes up.

export function openEnquiries(filter: ListFilter, range?: ListDateRange) {
  store.dispatch(setEnquiryFilter(filter));
  if (range) store.dispatch(setEnquiryDateRange(range));
  store.dispatch(setDisableFetchEnquiryList(false));
  router.push('/enquiry');
}

export function openPrebookings(list: '/prebooking' | '/booking', filter: ListFilter, range?: ListDateRange) {
  store.dispatch(setPrebookingFilter(filter));
  if (range) store.dispatch(setPrebookingDateRange(range));
  store.dispatch(setDisableFetchPrebookingList(false));
  router.push(list);
}
