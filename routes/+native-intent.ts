import { Config } from '@/core/settings/config';

/** Links with the answer of a sign-in page are for the sign-in screen: the router must not leave it for them. */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  if (!path.startsWith(`${Config.REDIRECT_URI}?`)) return path;
  return initial ? '/' : null;
}
