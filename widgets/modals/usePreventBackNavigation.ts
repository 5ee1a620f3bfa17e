import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { isSamePage } from '@/core/screen/activeRoute';
import {
  BackNavigationCallbacks,
  closeBackRestrictAlertModal,
  openBackRestrictAlertModal,
  setCanGoBack,
} from '@/core/store/backNavigation';
import { store } from '@/core/store/store';
import { onBackKey } from '@/platform/backKey';

type BackNavigationGuard = {
  enabled?: boolean;
  title?: string;
  message?: string;
  /** Labels of the alert's buttons. An empty one hides its button. */
  cancelText?: string;
  confirmText?: string;
  /** Leaves in the form's own way, instead of going back. */
  onConfirmClick?: () => void;
  onCancelClick?: () => void;
  /** Runs when the screen is left without a question. */
  onConfirmBack?: () => void;
};

/** The guards of the focused screen, by the order in which they were built. Only the last one asks. */
const watching = new Set<number>();
let guardsBuilt = 0;

/**
 * Asks before a form is left: by the back key, the header's arrow, a swipe or from code. What it gives asks for a button
 * of the form's own; `leaveUnasked` leaves on purpose. The guard may change with every drawing.
 */
export function usePreventBackNavigation(guard: BackNavigationGuard): () => void {
  const { enabled = true } = guard;
  const navigation = useNavigation();
  const [place] = useState(() => ++guardsBuilt);
  const latest = useRef(guard);
  useEffect(() => {
    latest.current = guard;
  });

  const ask = useCallback(() => {
    const { title = '', message = '', cancelText = '', confirmText = '' } = latest.current;
    BackNavigationCallbacks.onConfirmClick = latest.current.onConfirmClick;
    BackNavigationCallbacks.onCancelClick = latest.current.onCancelClick;
    store.dispatch(openBackRestrictAlertModal({ title, message, cancelText, confirmText }));
  }, []);

  const watch = useCallback(() => {
    if (!enabled) return;

    const asksHere = () => place === Math.max(...watching);
    const canGoBack = () => store.getState().backNavigation.canGoBack;

    function setSwipeBack(gestureEnabled: boolean) {
      navigation.setOptions({ gestureEnabled });
      navigation.getParent()?.setOptions({ gestureEnabled });
    }

    watching.add(place);
    store.dispatch(setCanGoBack(false));
    setSwipeBack(false);
    const stopWatchingRemoval = navigation.addListener('beforeRemove', removal => {
      if (!asksHere()) return;
      const { type, payload = {} } = removal.data.action;
      if (type === 'RESET' && isSamePage(payload, navigation.getState() ?? {})) {
        // A browser that is slow to go back reports it when the form shows again already. Nobody wants to leave.
        removal.preventDefault();
      } else if (canGoBack()) {
        store.dispatch(closeBackRestrictAlertModal());
        latest.current.onConfirmBack?.();
      } else {
        removal.preventDefault();
        ask();
      }
    });
    // Also where it would not remove the screen: a tab goes back to the one before it, and a browser's back button takes
    // the router's whole state back.
    const stopWatchingKey = onBackKey(() => {
      if (!asksHere() || canGoBack()) return false;
      ask();
      return true;
    });

    return () => {
      stopWatchingRemoval();
      stopWatchingKey();
      watching.delete(place);
      const isGuardLeft = watching.size > 0;
      store.dispatch(setCanGoBack(!isGuardLeft));
      store.dispatch(closeBackRestrictAlertModal());
      if (!isGuardLeft) setSwipeBack(true);
    };
  }, [ask, enabled, navigation, place]);

  // Losing the focus lets the screen go; coming back from the map or a preview guards it again.
  useFocusEffect(watch);
  return ask;
}

/** Leaves a guarded form without the question. */
export function leaveUnasked(way: () => void) {
  store.dispatch(setCanGoBack(true));
  store.dispatch(closeBackRestrictAlertModal());
  way();
}
