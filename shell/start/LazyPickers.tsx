import { usePathname } from 'expo-router';
import { type ComponentType, useEffect, useState } from 'react';
import { hideAllPickers } from '@/core/store/dateTimePicker';
import { store, useAppSelector } from '@/core/store/store';
import { announceScreen } from '@/platform/screenScripts';

const load = () => import('@/widgets/pickers/SharedPickers');
announceScreen(load);

/** The pickers stand on a big library, which a browser needn't have before its first screen. */
export function LazyPickers() {
  const [Pickers, setPickers] = useState<ComponentType>();
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const isOneWanted = useAppSelector(state =>
    Object.values(state.dateTimePicker).some(request => request.visible),
  );
  // Another page hasn't asked.
  const path = usePathname();
  useEffect(() => () => void store.dispatch(hideAllPickers()), [path]);
  useEffect(() => {
    if (Pickers || !isOneWanted) return;
    load().then(
      module => setPickers(() => module.SharedPickers),
      () => undefined, // With the network it is asked for again.
    );
  }, [Pickers, isInternetAvailable, isOneWanted]);
  return Pickers && <Pickers />;
}
