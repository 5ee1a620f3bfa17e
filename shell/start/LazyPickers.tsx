import { usePathname } from 'expo-router';
import { type ComponentType, useEffect, useState } from 'react';
import { hideAllPickers } from '@/core/store/dateTimePicker';
import { store, useAppSelector } from '@/core/store/store';
import { announceScreen } from '@/platform/screenScripts';

const load = () => import('@/widgets/pickers/SharedPickers');
announceScreen(load);

/**
 * Shows the date and time pickers. Loads them when a screen first opens one, because they need a large library, which
 * would delay a browser's first page.
 */
export function LazyPickers() {
  const [Pickers, setPickers] = useState<ComponentType>();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const isOneWanted = useAppSelector(state =>
    Object.values(state.dateTimePicker).some(request => request.visible),
  );
  // Close an open picker when the page changes, because it belongs to the former page.
  const path = usePathname();
  useEffect(() => () => void store.dispatch(hideAllPickers()), [path]);
  useEffect(() => {
    if (Pickers || !isOneWanted) return;
    load().then(
      module => setPickers(() => module.SharedPickers),
      () => undefined, // Ignore the error. The script is requested again when the network returns.
    );
  }, [Pickers, isInternetAvailable, isOneWanted]);
  return Pickers && <Pickers />;
}
