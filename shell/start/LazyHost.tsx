import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector } from '@/core/store/store';
import { useLazyScript } from '@/shell/navigation/useLazyScript';

const load = () => import('./hosts');

/** Messages and dialogs don't wait for a page that never comes to rest. */
const LONGEST_WAIT_MS = 2000;

type HostProps = { name: keyof Awaited<ReturnType<typeof load>> };

/** Something over the routes. Big libraries stand behind it, for which a browser's first page needn't wait. */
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
