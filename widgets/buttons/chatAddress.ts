import { pageOrigin } from '@/platform/pageOrigin';

/**
 * The chat page for a signed-in user. Its address carries the identity token, so it must be one that nobody can
 * listen in on: https, or the developer's own machine. Never log it.
 */
export function chatAddress(
  baseAddress: string | undefined,
  idToken: string | undefined,
): string | undefined {
  if (!baseAddress || !URL.canParse(baseAddress)) return undefined;
  const { hostname, origin, protocol } = new URL(baseAddress);
  const isOwnMachine = hostname === 'localhost' && (__DEV__ || origin === pageOrigin);
  if (protocol !== 'https:' && !isOwnMachine) return undefined;
  return `${baseAddress}app-index.html?id_token=${encodeURIComponent(idToken ?? '')}`;
}
