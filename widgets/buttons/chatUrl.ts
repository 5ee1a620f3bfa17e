import { pageOrigin } from '@/platform/pageOrigin';

/**
 * Returns the URL of the chat page for a signed-in user. It contains the identity token, which must not be intercepted:
 * only https or the developer's own machine is accepted. Never log it.
 */
export function chatUrl(baseUrl: string | undefined, idToken: string | undefined): string | undefined {
  if (!baseUrl || !URL.canParse(baseUrl)) return undefined;
  const { hostname, origin, protocol } = new URL(baseUrl);
  const isOwnMachine = hostname === 'localhost' && (__DEV__ || origin === pageOrigin);
  if (protocol !== 'https:' && !isOwnMachine) return undefined;
  return `${baseUrl}app-index.html?id_token=${encodeURIComponent(idToken ?? '')}`;
}
