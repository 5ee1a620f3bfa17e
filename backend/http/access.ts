import { type Context } from 'hono';
import settings from '@/backend/localSettings.json';
import { type Person } from '@/backend/records/people';
import { type Records } from '@/backend/records/records';
import { findSession, readToken, type Session } from '@/backend/records/sessions';
import { appHeader } from './headers';
import { refuse } from './refusal';

export function requireKey(c: Context, setting: 'SERVICE_API_KEY' | 'CONSENT_API_KEY' | 'LOG_API_KEY') {
  if (c.req.header('x-api-key') !== settings[`EXPO_PUBLIC_${setting}`]) {
    refuse(403, `"x-api-key" must be ${setting}`);
  }
}

export function requirePortalOrigin(c: Context) {
  if (appHeader(c, 'origin') !== settings.EXPO_PUBLIC_ZEP_PORTAL_ORIGIN) {
    refuse(403, '"origin" must be ZEP_PORTAL_ORIGIN');
  }
}

export function requireApp(c: Context) {
  if (c.req.header('user-app') !== 'DEALORA') refuse(403, '"user-app" must be "DEALORA"');
}

export const bearer = (c: Context, header: string) =>
  /^Bearer (.+)$/.exec(c.req.header(header) ?? '')?.[1] ?? '';

export function findPerson(records: Records, userName: string): Person {
  return (
    records.people.find(person => person.userName === userName) ?? refuse(401, `Nobody is called ${userName}`)
  );
}

export function requireSession(records: Records, c: Context): Session {
  return (
    findSession(records.signIns, appHeader(c, 'cookie')) ??
    refuse(401, 'The session cookie is missing or has ended')
  );
}

/**
 * Returns the signed-in person. Refuses the request if the access token has expired, so that the app renews the token.
 */
export function requireSignedIn(records: Records, c: Context): Person {
  const session = requireSession(records, c);
  if (!readToken(records.signIns, 'access', session.accessToken)) refuse(401, 'The access token has expired');
  return findPerson(records, session.userName);
}
