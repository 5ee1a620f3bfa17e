import { store } from '@/core/store/store';

/** Returns the user's line of business and the current outlet, by which the back end's lists are filtered. */
export function scope() {
  const { currentOutlet, userDetails } = store.getState().auth;
  return { lob: userDetails.lob, outletId: currentOutlet?._id ?? '' };
}
