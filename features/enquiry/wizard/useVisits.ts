import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { setPotentialLeadDetails } from '@/core/store/app';
import { store } from '@/core/store/store';
import { useWayOut } from '@/widgets/form/useWayOut';
import { leaveUnasked } from '@/widgets/modals/usePreventBackNavigation';

const handedOver = () => store.getState().app.potentialLeadDetails;

/**
 * The drawer's frame keeps its pages, so an enquiry that is done with would show the last customer's data to the next
 * one. `visit` is another once the page shows again after `leave`, or for another potential lead.
 */
export function useVisits() {
  const [visit, setVisit] = useState(0);
  const isOver = useRef(false);
  const potentialLead = useRef(handedOver());
  const wayOut = useWayOut();

  useFocusEffect(
    useCallback(() => {
      const next = handedOver();
      if (!isOver.current && (!next || next === potentialLead.current)) return;
      isOver.current = false;
      potentialLead.current = next;
      setVisit(last => last + 1);
    }, []),
  );

  /** Ends the enquiry and goes the given way, without the question that guards the page. */
  const leave = useCallback(
    (way: () => void) => {
      isOver.current = true;
      store.dispatch(setPotentialLeadDetails(null));
      wayOut(() => leaveUnasked(way));
    },
    [wayOut],
  );

  useEffect(() => () => void store.dispatch(setPotentialLeadDetails(null)), []);
  return { visit, leave };
}
