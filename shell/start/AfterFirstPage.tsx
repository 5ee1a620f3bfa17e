import { usePathname } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';

/** Maximum time to wait for an idle moment after the first page is shown. */
const LONGEST_WAIT_MS = 2000;

/**
 * Renders its content after the first page is shown, so that the content doesn't delay this page. The content is a
 * function, because a phone runs the modules of a component as soon as an element of it is created.
 */
export function AfterFirstPage({ children }: { children: () => ReactNode }) {
  const isSplashGone = usePathname() !== '/';
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    if (!isSplashGone) return undefined;
    const waiting = requestIdleCallback(() => setIsDue(true), { timeout: LONGEST_WAIT_MS });
    return () => cancelIdleCallback(waiting);
  }, [isSplashGone]);
  return isDue && children();
}
