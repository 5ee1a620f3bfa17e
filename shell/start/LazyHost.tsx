import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector } from '@/core/store/store';
import { useLazyScript } from '@/shell/navigation/useLazyScript';

const load = () => import('./hosts');

/** Maximum time to wait for an idle moment before the toasts and dialogs are loaded. */
const LONGEST_WAIT_MS = 2000;

type HostProps = { name: keyof Awaited<ReturnType<typeof load>> };

/**
 * Loads one of the components in `hosts.ts`, such as the toasts, after the first page is shown. These components need
 * large libraries, which would delay the first page in a browser.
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
