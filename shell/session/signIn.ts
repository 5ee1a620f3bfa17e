import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { concatenateOutletAndUserName } from '@/core/people/ownerIds';
import { toast } from '@/core/screen/toast';
import { Config } from '@/core/settings/config';
import { getValueFromGrowthBook, isOn } from '@/core/settings/remoteSettings';
import { setLoading, setSessionAlertModelVisible } from '@/core/store/app';
import { clearAuthData, setAuthData, setUserDetails } from '@/core/store/auth';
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
  type SignInAnswer,
  takeSignInCode,
} from './providerPages';
import { navigateToResetPassword } from './signInRoutes';
import { abandonSignIn } from './signOut';
import { describeMissingDetails } from './userDetails';

type TokenResult = { error: false; data: Tokens } | { error: true; message: string };

/**
 * Logs a failed sign-in. Only the error's text may be logged, because the error itself can contain the password, the
 * code or tokens.
 */
function failed(error: unknown): { error: true; message: string } {
  const message = formatError(error);
  console.warn('Sign-in failed:', message);
  return { error: true, message };
}

/** Signs in with the password or, if the market uses it, on the identity provider's own page. */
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

/** Nothing: the person must set a new password first. */
async function loginCognito(username: string, password: string): Promise<TokenResult | undefined> {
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

/** Nothing: the page is closed. What it answered arrives as an incoming link. */
async function handleLoginSSO(): Promise<TokenResult | undefined> {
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

/** Goes on with a sign-in that a page of the identity provider has answered; other links are none of its business. */
export async function getTokenByCodeAndroid(link: string): Promise<void> {
  const answer = takeSignInCode(link);
  if (!answer) return;
  store.dispatch(setLoading(true));
  try {
    const result = await getTokenByCode(answer);
    if (result) await handleTokenAfterLogin(result);
  } catch (error) {
    failed(error);
    store.dispatch(setLoading(false));
  }
}

// Allows for rounding, because tokens contain times in whole seconds.
const ROUNDING_MS = 2000;

/**
 * Whether the provider was already told to forget its last sign-in. If it returns the same one again, it is accepted.
 */
let isAskedAnew = false;

/** Nothing: the page has asked nobody, and does so now. */
async function getTokenByCode(answer: SignInAnswer): Promise<TokenResult | undefined> {
  try {
    const tokens = await exchangeCode(answer.code, answer.verifier);
    const isOlderThanPage = ageOfSignIn(tokens.idToken) > Date.now() - answer.openedAt + ROUNDING_MS;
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
 * Makes the provider forget its last sign-in, then opens its page again. Some providers continue with the last user of
 * this phone, although their page was told to ask.
 */
async function askAnew(): Promise<void> {
  isAskedAnew = true;
  await openSignInPage(providerLogoutUrl(), getRedirectUrl());
  await handleLogin('', '');
}

async function handleTokenAfterLogin(result: TokenResult, username = '', password = ''): Promise<void> {
  if (result.error) return abandonSignIn(result.message);
  const fault = takeUserDetails(result.data.idToken);
  const { designation } = store.getState().auth.userDetails;
  if (designation && !Config.AUTHORIZE_LOGINS.includes(designation)) {
    return abandonSignIn(`${designation} ${t('login.errors.unAuthorisationText')}`);
  }
  if (fault) return abandonSignIn(fault);
  await saveCredentials(username, password);
  const session = await generateCookie(false);
  if (session.error) return abandonSignIn(session.message);
  if (!session.isSessionExists) return continueLoginFlow(false);
  store.dispatch(setSessionAlertModelVisible(true));
  store.dispatch(setLoading(false));
}

/** Stores who the token speaks of. Answers what keeps them from working with it, if anything. */
function takeUserDetails(idToken: string): string | undefined {
  try {
    const person = readIdToken(idToken);
    const userId = concatenateOutletAndUserName(person.dealerCode, person.employeeCode);
    store.dispatch(setUserDetails({ ...person, userId }));
    store.dispatch(setAuthData({ currentOutlet: { _id: person.dealerCode, name: person.dealerName } }));
  } catch (error) {
    return formatError(error);
  }
  // The lead system's own login may fill the gaps.
  return isOn('ZEP_LOGIN_FLOW') ? undefined : describeMissingDetails();
}

/** Saves the credentials for signing in by fingerprint later. If that fails, the current sign-in continues anyway. */
async function saveCredentials(username: string, password: string): Promise<void> {
  // A page of the identity provider doesn't reveal the password to the app.
  if (!username || !isOn('BIOMETRIC_ENABLED')) return;
  try {
    await encryptedStorage.setItem(StorageKeys.userCredentials, { username, password });
  } catch (error) {
    failed(error);
  }
}
