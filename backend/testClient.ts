import { type BackendOptions, createBackend } from './app';
import settings from './localSettings.json';
import { clientId } from './records/flags';
import { samplePassword } from './records/people';

const portal = { 'user-app': 'DEALORA', 'x-app-origin': settings.EXPO_PUBLIC_ZEP_PORTAL_ORIGIN };

/** Starts a back end for one test. Returns functions that send requests to it as the app does. */
export function startBackend(options: BackendOptions = {}) {
  const lines: string[] = [];
  const { app, faults, records } = createBackend({ report: line => lines.push(line), ...options });
  const send = async (path: string, body?: unknown, headers: Record<string, string> = {}) => {
    const answer = await app.request(
      path,
      body === undefined ? { headers } : { method: 'POST', headers, body: JSON.stringify(body) },
    );
    const text = await answer.text();
    const isJson = answer.headers.get('content-type')?.includes('json');
    return {
      status: answer.status,
      headers: answer.headers,
      text,
      body: isJson ? JSON.parse(text) : undefined,
    };
  };

  const password = (userName: string, given = samplePassword) =>
    send('/identity/', {
      ClientId: clientId,
      AuthFlow: 'USER_PASSWORD_AUTH',
      AuthParameters: { USERNAME: userName, PASSWORD: given },
    });

  /** Signs a person in. Returns the headers that further requests need. */
  const signIn = async (userName: string) => {
    const { AccessToken, IdToken, RefreshToken } = (await password(userName)).body.AuthenticationResult;
    const tokens = { accessToken: AccessToken, idToken: IdToken, refreshToken: RefreshToken };
    const opened = await send('/masters/authenticate', tokens, portal);
    const session = {
      ...portal,
      'x-app-cookie': opened.headers.get('x-app-set-cookie') ?? '',
      'x-api-key': settings.EXPO_PUBLIC_SERVICE_API_KEY,
      'x-api-cog': `Bearer ${AccessToken}`,
      authorization: `Bearer ${AccessToken}`,
    };
    const zep = await send('/zep-enquiry/v1/auth/dlra-login-sso', { awsData: tokens }, session);
    const headers = { ...session, authorization: `Bearer ${zep.body.data}` };

    /**
     * Calls an operation of the enquiry or follow-up service, and returns its response. Throws if the operation fails.
     */
    const ask = async (path: string, body: object = {}) => {
      const service = path.startsWith('/v1/followup/') ? 'zep-followup' : 'zep-enquiry';
      const answer = await send(`/${service}${path}`, body, headers);
      if (answer.status !== 200 || answer.body?.error) throw new Error(`${path}: ${answer.text}`);
      return answer.body;
    };
    return { isElsewhere: opened.body.isSessionExists, headers, ask };
  };
  return { app, faults, records, lines, send, password, signIn };
}
