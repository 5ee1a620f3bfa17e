import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { concatenateOutletAndUserName } from '@/core/people/ownerIds';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { setLoading, setSessionAlertModelVisible } from '@/core/store/app';
import { clearAuthData, setAuthData, setUserDetails, type UserDetails } from '@/core/store/auth';
import { store } from '@/core/store/store';
import { isValidUrl } from '@/core/values/checks';
import { t } from '@/i18n/i18n';
import { openSignInPage } from '@/platform/authBrowser';
import { clearCookies } from '@/platform/cookieJar';
import { formatError } from '@/services/serviceResult';
import { generateCookie } from './backEndSession';
import { continueLoginFlow } from './finishSignIn';
import { exchangeCode, signInWithPassword, type Tokens } from './identityProvider';
import { ageOfSignIn, readIdToken } from './idToken';
import {
  providerLogoutUrl,
  providerPageUrl,
  getRedirectUrl,
  isPageUnanswered,
  takeAnsweredPage,
  takeSignInCode,
} from './providerPages';
import { navigateToResetPassword } from './signInRoutes';
import { abandonSignIn } from './signOut';
import { describeMissingDetails } from './userDetails';

type TokenResult = { error: false; data: Tokens } | { error: true; message: string };

/**
 * Logs why a sign-in has failed. Logs only the error's message, because the error object can contain the password, the
 * sign-in code or tokens.
 */
function failed(error: unknown): { error: true; message: string } {
  const message = formatError(error);
  console.warn('Sign-in failed:', message);
  return { error: true, message };
}

/** Signs in with user name and password or, if the feature flags say so, on the identity provider's own page. */
export async function handleLogin(username: string, password: string): Promise<void> {
  void clearCookies();
  store.dispatch(clearAuthData());
  store.dispatch(setLoading(true));
  try {
    const result = isOn('BIOMETRIC_ENABLED')
      ? await loginCognito(username.trim(), password)
      : await handleLoginSSO();
    if (result) await handleTokenAfterLogin(result, username, password);
  } catch (error) {
    failed(error);
    store.dispatch(setLoading(false));
  }
}

/** Signs in with the password. Returns undefined if the user must set a new password first. */
export async function loginCognito(username: string, password: string): Promise<TokenResult | undefined> {
  try {
    const answer = await signInWithPassword(username, password);
    if ('tokens' in answer) {
      store.dispatch(setAuthData(answer.tokens));
      return { error: false, data: answer.tokens };
    }
    store.dispatch(setAuthData({ ...answer.challenge, username }));
    store.dispatch(setLoading(false));
    navigateToResetPassword();
    toast.error(t('login.errors.resetPassword'));
    return undefined;
  } catch (error) {
    return failed(error);
  }
}

/**
 * Opens the identity provider's sign-in page. Returns an error or undefined, never tokens: the page's result arrives as
 * an incoming link, which `getTokenByCodeAndroid` handles.
 */
export async function handleLoginSSO(): Promise<TokenResult | undefined> {
  if (!isValidUrl(getValueFromGrowthBook('COGNITO_AUTH_DOMAIN_URL') ?? '')) {
    return { error: true, message: t('login.errors.inValidLink') };
  }
  try {
    await openSignInPage(await providerPageUrl('login'), getRedirectUrl());
    if (isPageUnanswered()) store.dispatch(setLoading(false));
    return undefined;
  } catch (error) {
    return failed(error);
  }
}

/**
 * Called with each incoming link. If the link comes from the identity provider's sign-in page, continues the sign-in.
 */
export async function getTokenByCodeAndroid({ url }: { url: string }): Promise<void> {
  const code = takeSignInCode(url);
  if (!code) return;
  store.dispatch(setLoading(true));
  try {
    const result = await getTokenByCode(code);
    if (result) await handleTokenAfterLogin(result);
  } catch (error) {
    failed(error);
    store.dispatch(setLoading(false));
  }
}

// Tolerance for comparing the age of a sign-in with the age of the sign-in page, because tokens contain times in whole
// seconds.
const ROUNDING_MS = 2000;

/**
 * True after the app has signed the last user out at the identity provider, to make the provider ask for the password.
 * If the provider still doesn't ask, the app accepts the sign-in. Otherwise, the app would sign the user out again and
 * again.
 */
let isAskedAnew = false;

/**
 * Exchanges the code from the sign-in page for tokens. If the page has let the last user in without asking for the
 * password, opens it again and returns undefined.
 */
export async function getTokenByCode(code: string): Promise<TokenResult | undefined> {
  try {
    const page = takeAnsweredPage();
    const tokens = await exchangeCode(code, page?.verifier);
    const isOlderThanPage =
      page !== undefined && ageOfSignIn(tokens.idToken) > Date.now() - page.openedAt + ROUNDING_MS;
    if (isOlderThanPage && !isAskedAnew) {
      await askAnew();
      return undefined;
    }
    isAskedAnew = false;
    store.dispatch(setAuthData(tokens));
    return { error: false, data: tokens };
  } catch (error) {
    return failed(error);
  }
}

/**
 * Signs the last user out at the identity provider, then opens the sign-in page again. Needed because some providers
 * ignore the request to ask for the password, and continue with the last user of the phone.
 */
async function askAnew(): Promise<void> {
  isAskedAnew = true;
  await openSignInPage(providerLogoutUrl(), getRedirectUrl());
  await handleLogin('', '');
}

export async function handleTokenAfterLogin(
  result: TokenResult,
  username = '',
  password = '',
): Promise<void> {
  if (result.error) return abandonSignIn(result.message);
  const person = getUserDetailsFromIdToken(result.data.idToken);
  const { designation } = store.getState().auth.userDetails;
  if (designation && !Config.AUTHORIZE_LOGINS.includes(designation)) {
    return abandonSignIn(`${designation} ${t('login.errors.unAuthorisationText')}`);
  }
  if (person.error) return abandonSignIn(person.message);
  await saveCredentials(username, password);
  const session = await generateCookie(false);
  if (session.error) return abandonSignIn(session.message);
  if (!session.isSessionExists) return continueLoginFlow(false);
  store.dispatch(setSessionAlertModelVisible(true));
  store.dispatch(setLoading(false));
}

/**
 * Reads the user's details from the identity token and stores them. Returns an error if the token can't be read or
 * lacks details that the app needs.
 */
export function getUserDetailsFromIdToken(
  idToken: string,
): { error: false; data: UserDetails } | { error: true; message: string } {
  try {
    const person = readIdToken(idToken);
    const { dealerCode, dealerName, employeeCode } = person;
    const userDetails = { ...person, userId: concatenateOutletAndUserName(dealerCode, employeeCode) };
    store.dispatch(setUserDetails(userDetails));
    store.dispatch(setAuthData({ currentOutlet: { _id: dealerCode, name: dealerName } }));
    // With `ZEP_LOGIN_FLOW`, the app signs in to the lead system later. The response can still add missing details, so
    // don't check them yet.
    const missing = isOn('ZEP_LOGIN_FLOW') ? undefined : describeMissingDetails();
    return missing ? { error: true, message: missing } : { error: false, data: userDetails };
  } catch (error) {
    return { error: true, message: formatError(error) };
  }
}

/**
 * Saves the credentials, so that the user can sign in again by fingerprint if the app can't read the saved session.
 * Signing out deletes them. An error doesn't stop the current sign-in.
 */
async function saveCredentials(username: string, password: string): Promise<void> {
  // There is no user name if the user has signed in on the identity provider's page, which doesn't tell the app the
  // password.
  if (!username || !isOn('BIOMETRIC_ENABLED')) return;
  try {
    await encryptedStorage.setItem(StorageKeys.userCredentials, { username, password });
  } catch (error) {
    failed(error);
  }
}
