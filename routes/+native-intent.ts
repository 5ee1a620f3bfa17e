import { Config } from '@/core/settings/config';

/**
 * Where a page of the identity provider leads back: with an answer after a sign-in, without one after a sign-out. Both are
 * for the sign-in screen, which the router must not leave for them.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  const [address] = path.split('?');
  if (address !== Config.REDIRECT_URI) return path;
  return initial ? '/' : null;
}
