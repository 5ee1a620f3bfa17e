import { Config } from '@/core/settings/config';

/**
 * Handles the URL with which the identity provider's pages return to the app after a sign-in or sign-out. The sign-in
 * screen reads the result itself, so the router must stay on that screen.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  const [url] = path.split('?');
  if (url !== Config.REDIRECT_URI) return path;
  return initial ? '/' : null;
}
