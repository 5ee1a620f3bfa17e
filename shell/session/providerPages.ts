import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { redirectUrlFor } from '@/platform/authBrowser';
import { digest, randomBytes } from '@/platform/secureRandom';

// Opening a link with a sign-in code signs this device in, and any page or message could contain such a link. Therefore
// only the response to a page that this app has opened is accepted: it must repeat `state`, and its code can only be
// used with the verifier, which never leaves the app.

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

/** Returns the URL of one of the identity provider's own pages. Only this app can use the page's response. */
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
    // Showrooms share phones, and the provider's page remembers who signed in last, so make it ask again.
    ...(page === 'login' ? ['prompt=login'] : []),
  ];
  return providerUrl(page, parameters);
}

/** Returns the URL at which the provider forgets who signed in last. It leads back to the app. */
export const providerLogoutUrl = () =>
  providerUrl('logout', [clientParameter(), `logout_uri=${getRedirectUrl()}`]);

/** Returns the code from a link that is the response to the latest page. Each code is returned only once. */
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
 * Returns the page that returned the latest code, but only once. Its verifier is needed to exchange the code for
 * tokens.
 */
export function takeAnsweredPage(): OpenedPage | undefined {
  const page = answeredPage;
  answeredPage = undefined;
  return page;
}

/** Tells whether the latest page hasn't returned a code yet. */
export const isPageUnanswered = () => openedPage !== undefined;
