import axios from 'axios';
import { setAuthData } from '@/core/store/auth';
import { resetSessionExpiredFlag } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { isRecord } from '@/core/values/outsideValues';
import { asId, asOnly, asText } from '@/core/values/readers';
import { clearCookies } from '@/platform/cookieJar';
import { sendableHeaders, type WantedHeaders } from '@/platform/sessionHeaders';
import { getUrlFromConfigurations } from './endpoints';
import { requestHeaders } from './requestHeaders';

/**
 * The result of a token renewal:
 * - "refused": the back end itself says that the session is no longer valid.
 * - "unanswered": there was no usable response, so the session may still be valid.
 * - "outdated": the user has signed out during the renewal. For the token of the lead system, it can also mean that the
 *   user has changed the outlet, because each outlet has its own.
 */
export type RenewalOutcome = 'renewed' | 'refused' | 'unanswered' | 'outdated';

// Time limit of a token renewal. All other requests wait for the renewal, even those of the next sign-in, so without a
// limit a stalled connection would block the whole app.
const LIMIT_MS = 15_000;

const isAnswered = (status: number) => status < 500 && status !== 408 && status !== 429;

/**
 * Requests new tokens. Returns the body of the response, or why there is no usable one. Doesn't use `axiosInstance`,
 * because that client holds back all requests until the renewal has ended.
 */
async function requestTokens(
  url: string,
  content: object,
  headers: WantedHeaders,
  isOutdated: () => boolean,
): Promise<Record<string, unknown> | Exclude<RenewalOutcome, 'renewed'>> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LIMIT_MS);
  try {
    void clearCookies();
    const { data: answer, status } = await axios.post<unknown>(url, content, {
      headers: sendableHeaders(headers),
      validateStatus: isAnswered,
      signal: limit.signal,
    });
    if (isOutdated()) return 'outdated';
    if (status === 401 || status === 403) return 'refused'; // even if the body is an HTML error page
    return isRecord(answer) ? answer : 'unanswered'; // HTML or an empty body comes from the network, not the service
  } catch {
    return isOutdated() ? 'outdated' : 'unanswered';
  } finally {
    clearTimeout(timer);
  }
}

/** Requests new tokens with the session's cookie and stores them. */
export async function renewTokens(): Promise<RenewalOutcome> {
  const { cookie } = store.getState().auth;
  const answer = await requestTokens(
    getUrlFromConfigurations('COMMON_MASTERS', 'GENERATE_TOKEN'),
    {},
    { Cookie: cookie || null, 'user-app': 'DEALORA' },
    () => store.getState().auth.cookie !== cookie,
  );
  if (typeof answer === 'string') return answer;
  const tokens = tokensOf(answer);
  if (!tokens) return 'refused';
  store.dispatch(setAuthData(tokens));
  store.dispatch(resetSessionExpiredFlag()); // lets the session-expired dialog open again if the session ends later
  return 'renewed';
}

const asTokens = asOnly({ accessToken: asText, refreshToken: asText, idToken: asText });

function tokensOf({ data }: Record<string, unknown>) {
  const tokens = asTokens(data);
  return Object.values(tokens ?? {}).some(Boolean) ? tokens : undefined;
}

/** The requests for a new token of the lead system that are under way, by the token to be replaced */
const underWay = new Map<string, ReturnType<typeof replaceLeadSystemToken>>();

/**
 * Requests a new token of the lead system, for the current outlet, and stores it. `refused` is the Authorization header
 * of a refused request. Requests that were refused with the same token share a new one. The result is "declined" if
 * there is no new token for another reason than the session.
 */
export async function renewLeadSystemToken(refused: unknown): Promise<RenewalOutcome | 'declined'> {
  const { zepToken } = store.getState().auth;
  if (!refused || !zepToken) return 'declined'; // not a request to the lead system, or sent with the access token
  // The token was replaced after the refused request had been sent, so the request only has to be sent again.
  if (refused !== `Bearer ${zepToken}`) return 'renewed';
  const known = underWay.get(zepToken);
  if (known) return known;
  const outcome = replaceLeadSystemToken(zepToken).finally(() => underWay.delete(zepToken));
  underWay.set(zepToken, outcome);
  return outcome;
}

async function replaceLeadSystemToken(replaced: string): Promise<RenewalOutcome | 'declined'> {
  const { accessToken, currentOutlet } = store.getState().auth;
  const url = getUrlFromConfigurations('ZEP_ENQUIRIES', 'CHANGE_TOKEN_DETAILS');
  const answer = await requestTokens(
    url,
    { outlet_id: currentOutlet?._id },
    { ...requestHeaders(url), Authorization: `Bearer ${accessToken}` },
    // Signing out and changing the outlet both replace the token.
    () => store.getState().auth.zepToken !== replaced,
  );
  if (typeof answer === 'string') return answer;
  const zepToken = asId(answer.token);
  if (!zepToken) return 'declined';
  store.dispatch(setAuthData({ zepToken }));
  return 'renewed';
}
