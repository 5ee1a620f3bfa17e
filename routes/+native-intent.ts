import { Config } from '@/core/settings/config';

/**
 * Handles the URL to which the identity provider's pages return: with a result after a sign-in, without one after a
 * sign-out. Both are for the sign-in screen, so the router must not leave that screen.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  const [address] = path.split('?');
  if (address !== Config.REDIRECT_URI) return path;
  return initial ? '/' : null;
}
