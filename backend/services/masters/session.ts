import { Hono } from 'hono';
import { findPerson, requireApp, requirePortalOrigin, requireSession } from '@/backend/http/access';
import { readBody, text } from '@/backend/http/fields';
import { appHeader, setAppCookie } from '@/backend/http/headers';
import { refuse } from '@/backend/http/refusal';
import {
  asSetCookie,
  endSessions,
  findSession,
  issueTokens,
  openSession,
  readToken,
} from '@/backend/records/sessions';
import { type Service } from '@/backend/service';

export const sessionMasters: Service = ({ records }) =>
  new Hono()
    .use(async (c, next) => {
      requireApp(c);
      await next();
    })
    // Renews the tokens. This operation comes before the check of the origin, because the app sends neither an origin
    // nor a token with this request.
    .post('/generateTokens', c => {
      const session = requireSession(records, c);
      if (!readToken(records.signIns, 'refresh', session.refreshToken))
        refuse(401, 'The session has expired');
      const tokens = issueTokens(records.signIns, findPerson(records, session.userName));
      Object.assign(session, tokens);
      return c.json({ data: tokens });
    })
    .use(async (c, next) => {
      requirePortalOrigin(c);
      await next();
    })
    .post('/authenticate', async c => {
      const body = await readBody(c);
      if (body.clearSession === true) {
        const { userName, accessToken, refreshToken } = requireSession(records, c);
        endSessions(records.signIns, session => session.userName === userName);
        records.signIns.elsewhere = records.signIns.elsewhere.filter(name => name !== userName);
        const only = openSession(records.signIns, { userName, accessToken, refreshToken });
        setAppCookie(c, asSetCookie(only));
        return c.json({ isSessionExists: false });
      }

      const accessToken = text(body, 'accessToken');
      const refreshToken = text(body, 'refreshToken');
      text(body, 'idToken');
      const claims =
        readToken(records.signIns, 'access', accessToken) ?? refuse(401, 'The access token is not valid');
      setAppCookie(
        c,
        asSetCookie(openSession(records.signIns, { userName: claims.userName, accessToken, refreshToken })),
      );
      return c.json({ isSessionExists: records.signIns.elsewhere.includes(claims.userName) });
    })
    .post('/logout', c => {
      const ended = findSession(records.signIns, appHeader(c, 'cookie'));
      endSessions(records.signIns, session => session === ended);
      return c.json({ message: ['Signed out'] });
    });
