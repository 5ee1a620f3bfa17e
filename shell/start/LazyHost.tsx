import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector } from '@/core/store/store';
import { useLazyScript } from '@/shell/navigation/useLazyScript';

const load = () => import('./hosts');

/** Toasts and dialogs are loaded after this time at the latest, even if the page never becomes idle. */
const LONGEST_WAIT_MS = 2000;

type HostProps = { name: keyof Awaited<ReturnType<typeof load>> };

/**
 * Loads one of the components that are shown above the routes. They need large libraries, which would delay a browser's
 * first page.
 */
export function LazyHost({ name }: HostProps) {
  const isSplashGone = usePathname() !== '/';
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    if (!isSplashGone) return undefined;
    const waiting = requestIdleCallback(() => setIsDue(true), { timeout: LONGEST_WAIT_MS });
    return () => cancelIdleCallback(waiting);
  }, [isSplashGone]);
  return isDue && <Host name={name} />;
}

function Host({ name }: HostProps) {
  const { script, hasFailed, loadAgain } = useLazyScript(load);
  const isInternetAvailable = useAppSelector(state => state.app.isInternetAvailable);
  const onNetwork = useEffectEvent(() => {
    if (hasFailed) loadAgain();
  });
  useEffect(() => {
    if (isInternetAvailable) onNetwork();
  }, [isInternetAvailable]);

  if (!script) return null;
  const Shown = script[name];
  return <Shown />;
}
