import { pageOrigin } from '@/platform/pageOrigin';

/**
 * The chat page for a signed-in user. Its address carries the identity token, so it must be one that nobody can
 * listen in on: https, or the developer's own machine. Never log it.
 */
export function chatUrl(baseUrl: string | undefined, idToken: string | undefined): string | undefined {
  if (!baseUrl || !URL.canParse(baseUrl)) return undefined;
  const { hostname, origin, protocol } = new URL(baseUrl);
  const isOwnMachine = hostname === 'localhost' && (__DEV__ || origin === pageOrigin);
  if (protocol !== 'https:' && !isOwnMachine) return undefined;
  return `${baseUrl}app-index.html?id_token=${encodeURIComponent(idToken ?? '')}`;
}
