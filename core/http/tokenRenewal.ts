import axios from 'axios';
import { setAuthData } from '@/core/store/auth';
import { resetSessionExpiredFlag } from '@/core/store/modal';
import { store } from '@/core/store/store';
import { isRecord } from '@/core/values/outsideValues';
import { asOnly, asText } from '@/core/values/readers';
import { clearCookies } from '@/platform/cookieJar';
import { sendableHeaders } from '@/platform/sessionHeaders';
import { getUrlFromConfigurations } from './endpoints';

/**
 * The result of a token renewal:
 * - "refused": the back end itself says that the session is no longer valid.
 * - "unanswered": there was no usable response, so the session may still be valid.
 * - "outdated": the user has signed out during the renewal.
 */
export type RenewalOutcome = 'renewed' | 'refused' | 'unanswered' | 'outdated';

// Time limit of a token renewal. All other requests wait for the renewal, even those of the next sign-in, so without a
// limit a stalled connection would block the whole app.
const LIMIT_MS = 15_000;

/**
 * Requests new tokens with the session's cookie and stores them. Doesn't use `axiosInstance`, because that client holds
 * back all requests until the renewal has ended.
 */
export async function renewTokens(): Promise<RenewalOutcome> {
  const { cookie } = store.getState().auth;
  const isOutdated = () => store.getState().auth.cookie !== cookie;
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), LIMIT_MS);
  try {
    void clearCookies();
    const { data: answer, status } = await axios.post<unknown>(
      getUrlFromConfigurations('COMMON_MASTERS', 'GENERATE_TOKEN'),
      {},
      {
        headers: sendableHeaders({ Cookie: cookie || null, 'user-app': 'DEALORA' }),
        validateStatus: status => status < 500,
        signal: limit.signal,
      },
    );
    if (isOutdated()) return 'outdated';
    if (status === 401 || status === 403) return 'refused'; // even if the body is an HTML error page
    if (!isRecord(answer)) return 'unanswered'; // HTML or an empty body comes from the network, not the service
    const tokens = tokensOf(answer);
    if (!tokens) return 'refused';
    store.dispatch(setAuthData(tokens));
    store.dispatch(resetSessionExpiredFlag()); // lets the session-expired dialog open again if the session ends later
    return 'renewed';
  } catch {
    return isOutdated() ? 'outdated' : 'unanswered';
  } finally {
    clearTimeout(timer);
  }
}

const asTokens = asOnly({ accessToken: asText, refreshToken: asText, idToken: asText });

function tokensOf({ data }: Record<string, unknown>) {
  const tokens = asTokens(data);
  return Object.values(tokens ?? {}).some(Boolean) ? tokens : undefined;
}
