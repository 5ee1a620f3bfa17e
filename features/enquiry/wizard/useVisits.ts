import { useCallback, useEffect, useRef } from 'react';
import { setPotentialLeadDetails } from '@/core/store/app';
import { store } from '@/core/store/store';
import { type Leave, useFreshForm } from '@/widgets/form/useFreshForm';
import { leaveUnasked } from '@/widgets/modals/usePreventBackNavigation';

const handedOver = () => store.getState().app.potentialLeadDetails;

/**
 * Makes sure that each enquiry starts with an empty wizard: after the previous enquiry has ended, and when another
 * potential lead is opened.
 */
export function useVisits() {
  const potentialLead = useRef(handedOver());
  const isForAnother = useCallback(() => {
    const before = potentialLead.current;
    potentialLead.current = handedOver() ?? before;
    return potentialLead.current !== before;
  }, []);
  const { visit, leave: end } = useFreshForm(isForAnother);

  /** Ends the enquiry and leaves the page, without asking whether to discard what was entered. */
  const leave = useCallback<Leave>(
    way => {
      potentialLead.current = null;
      store.dispatch(setPotentialLeadDetails(null));
      end(() => leaveUnasked(way));
    },
    [end],
  );

  useEffect(() => () => void store.dispatch(setPotentialLeadDetails(null)), []);
  return { visit, leave };
}
