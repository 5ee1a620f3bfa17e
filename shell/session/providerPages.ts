import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { redirectUrlFor } from '@/platform/authBrowser';
import { digest, randomBytes } from '@/platform/secureRandom';

// The identity provider's sign-in page returns to the app through a link with a code, which signs the user in. An
// attacker could send such a link, too. The app therefore accepts a link only if it contains the random `state` of the
// page that the app has just opened. The code can only be used together with `verifier`, which no link contains.

type OpenedPage = { state: string; verifier: string; openedAt: number };

let openedPage: OpenedPage | undefined;
/** The sign-in page that returned the latest code */
let answeredPage: OpenedPage | undefined;

const toUrlForm = (base64: string) => base64.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');

const randomText = () => toUrlForm(btoa(String.fromCharCode(...randomBytes(32))));

export const getRedirectUrl = () => redirectUrlFor(Config.REDIRECT_URI);

const clientParameter = () => `client_id=${getValueFromGrowthBook('COGNITO_CLIENT_ID') ?? ''}`;

const providerUrl = (page: string, parameters: string[]) =>
  `${getValueFromGrowthBook('COGNITO_AUTH_DOMAIN_URL') ?? ''}${page}?${parameters.join('&')}`;

/** Returns a new URL for one of the identity provider's pages. Only this app can use the code that the page returns. */
export async function providerPageUrl(page: 'login' | 'forgotPassword'): Promise<string> {
  const opened = { state: randomText(), verifier: randomText(), openedAt: Date.now() };
  const challenge = toUrlForm(await digest(opened.verifier));
  openedPage = opened;
  const parameters = [
    'response_type=code',
    clientParameter(),
    `redirect_uri=${getRedirectUrl()}`,
    `state=${opened.state}`,
    `code_challenge=${challenge}`,
    'code_challenge_method=S256',
    // Make the page ask for the password. Otherwise it would sign in the last user of the phone again, and showrooms
    // share phones.
    ...(page === 'login' ? ['prompt=login'] : []),
  ];
  return providerUrl(page, parameters);
}

/** Returns the URL that signs the last user out at the identity provider and then returns to the app. */
export const providerLogoutUrl = () =>
  providerUrl('logout', [clientParameter(), `logout_uri=${getRedirectUrl()}`]);

/**
 * Returns the sign-in code from an incoming link. Returns undefined if the link doesn't come from the page that was
 * opened last, or if its code was already returned.
 */
export function takeSignInCode(link: string): string | undefined {
  if (!openedPage || !link.startsWith(getRedirectUrl())) return undefined;
  const [query = ''] = link.slice(link.indexOf('?') + 1).split('#');
  const parameters = new URLSearchParams(query);
  const code = parameters.get('code');
  if (!code || parameters.get('state') !== openedPage.state) return undefined;
  answeredPage = openedPage;
  openedPage = undefined;
  return code;
}

/**
 * Returns the sign-in page that the latest code came from, and forgets it. Its `verifier` is needed to exchange the
 * code for tokens.
 */
export function takeAnsweredPage(): OpenedPage | undefined {
  const page = answeredPage;
  answeredPage = undefined;
  return page;
}

/** Tells whether the sign-in page that was opened last has yet to return a code. */
export const isPageUnanswered = () => openedPage !== undefined;
