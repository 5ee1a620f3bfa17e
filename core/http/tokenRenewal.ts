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
 * "refused": the back end no longer knows the session, and says so itself; "unanswered": it may or may not; "outdated":
 * the user signed out meanwhile.
 */
export type RenewalOutcome = 'renewed' | 'refused' | 'unanswered' | 'outdated';

// Every other request waits for this one, the next sign-in's too: a stalled connection would make the app look dead.
const LIMIT_MS = 15_000;

/** Asks for new tokens with the session's cookie and stores them. It bypasses the shared client, which waits for it. */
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
    if (status === 401 || status === 403) return 'refused'; // whatever page a gateway puts around it
    if (!isRecord(answer)) return 'unanswered'; // a page, or nothing: that was the network
    const tokens = tokensOf(answer);
    if (!tokens) return 'refused';
    store.dispatch(setAuthData(tokens));
    store.dispatch(resetSessionExpiredFlag()); // should this session end after all, the dialog says so again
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
