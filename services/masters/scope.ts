import { store } from '@/core/store/store';

/** Returns whose master data to request: the user's line of business at the current outlet. */
export function scope() {
  const { currentOutlet, userDetails } = store.getState().auth;
  return { lob: userDetails.lob, outletId: currentOutlet?._id ?? '' };
}
