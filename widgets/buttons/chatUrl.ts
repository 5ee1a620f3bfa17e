import { pageOrigin } from '@/platform/pageOrigin';

/**
 * Returns the URL of the chat page for the signed-in user. The URL contains the identity token, so never log it.
 * Returns undefined if the token could be intercepted: only https or the developer's own machine is safe.
 */
export function chatUrl(baseUrl: string | undefined, idToken: string | undefined): string | undefined {
  if (!baseUrl || !URL.canParse(baseUrl)) return undefined;
  const { hostname, origin, protocol } = new URL(baseUrl);
  const isOwnMachine = hostname === 'localhost' && (__DEV__ || origin === pageOrigin);
  if (protocol !== 'https:' && !isOwnMachine) return undefined;
  return `${baseUrl}app-index.html?id_token=${encodeURIComponent(idToken ?? '')}`;
}
