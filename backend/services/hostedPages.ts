import { type Context, Hono } from 'hono';
import { deleteCookie, getCookie, setCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { createHash, randomBytes, randomInt } from 'node:crypto';
import { refuse } from '@/backend/http/refusal';
import { clientId } from '@/backend/records/flags';
import {
  checkPassword,
  chooseNewPassword,
  mustChooseNewPassword,
  passwordFault,
} from '@/backend/records/passwords';
import { type Person } from '@/backend/records/people';
import { issueToken, issueTokens, readToken, secondsNow } from '@/backend/records/sessions';
import { type Service } from '@/backend/service';

type Html = ReturnType<typeof html>;

const page = (title: string, content: Html) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          body {
            font:
              16px system-ui,
              sans-serif;
            max-width: 22rem;
            margin: 15vh auto;
            padding: 0 1rem;
          }
          label,
          input,
          button {
            display: block;
            box-sizing: border-box;
            width: 100%;
            margin-top: 0.75rem;
          }
          input,
          button {
            font: inherit;
            padding: 0.75rem;
          }
          [role='alert'] {
            color: #b00020;
          }
        </style>
      </head>
      <body>
        <h1>${title}</h1>
        ${content}
      </body>
    </html>`;

/**
 * Renders a form that is sent together with the page's URL parameters, because they contain the URL that leads back to
 * the app.
 */
const form = (c: Context, path: string, fault: string, fields: Html, button: string) => html`
  ${fault && html`<p role="alert">${fault}</p>`}
  <form method="post" action="/hosted/${path}${new URL(c.req.url).search}">
    ${fields}
    <button type="submit">${button}</button>
  </form>
`;

const newPasswordField = html`<label
  >New password <input name="newPassword" type="password" required
/></label>`;

/**
 * Tells whether a URL leads back to the app, or to its web build on this computer or server. Other URLs are refused, so
 * that no other website gets the sign-in code that the redirect contains.
 */
function isOwnUrl(c: Context, url: string): boolean {
  if (url.startsWith('karvondealora://')) return true;
  if (!URL.canParse(url)) return false;
  const { protocol, hostname } = new URL(url);
  const own = ['localhost', '127.0.0.1', (c.req.header('host') ?? '').replace(/:\d+$/, '')];
  return /^https?:$/.test(protocol) && own.includes(hostname);
}

function readRequest(c: Context) {
  const {
    client_id,
    redirect_uri = '',
    code_challenge = '',
    code_challenge_method,
    state = '',
  } = c.req.query();
  if (client_id !== clientId) refuse(400, 'Unknown "client_id"');
  if (!isOwnUrl(c, redirect_uri)) refuse(400, '"redirect_uri" is not the app\'s');
  if (!code_challenge || code_challenge_method !== 'S256')
    refuse(400, 'A "code_challenge" by "S256" is needed');
  return { redirectUri: redirect_uri, challenge: code_challenge, state };
}

/**
 * Name of the cookie with which the sign-in page remembers the last user for an hour. Real identity providers do this,
 * too.
 */
const sessionCookie = 'hosted-session';
const cookieScope = { path: '/hosted' };

async function readForm(c: Context) {
  const fields = await c.req.parseBody();
  return (name: string) => {
    const value = fields[name];
    return typeof value === 'string' ? value : '';
  };
}

export const hostedPages: Service = ({ records, report }) => {
  const handOver = (c: Context, userName: string, signedInAt: number) => {
    const { redirectUri, challenge, state } = readRequest(c);
    const code = randomBytes(18).toString('base64url');
    records.signIns.codes.set(code, { userName, redirectUri, challenge, signedInAt });
    const answer = new URLSearchParams({ code, ...(state && { state }) });
    return c.redirect(`${redirectUri}${redirectUri.includes('?') ? '&' : '?'}${answer}`);
  };

  const signIn = (c: Context, person: Person) => {
    const session = issueToken(records.signIns, 'hosted', person, '');
    setCookie(c, sessionCookie, session, { ...cookieScope, httpOnly: true, sameSite: 'Lax' });
    return handOver(c, person.userName, secondsNow());
  };

  const loginPage = (c: Context, fault = '') => {
    readRequest(c);
    const fields = html`
      <label
        >User name <input name="userName" autocomplete="username" autocapitalize="none" required
      /></label>
      <label
        >Password <input name="password" type="password" autocomplete="current-password" required
      /></label>
    `;
    return c.html(page('Sign in', form(c, 'login', fault, fields, 'Sign in')));
  };

  const newPasswordPage = (c: Context, person: Person, fault = '') => {
    const challenge = issueToken(records.signIns, 'challenge', person, '');
    const fields = html`<input name="challenge" type="hidden" value="${challenge}" />${newPasswordField}`;
    return c.html(page('Choose a new password', form(c, 'newPassword', fault, fields, 'Save')));
  };

  const forgotPage = (c: Context) => {
    readRequest(c);
    const fields = html`<label>User name <input name="userName" autocapitalize="none" required /></label>`;
    return c.html(page('Forgot password', form(c, 'forgotPassword', '', fields, 'Send me a code')));
  };

  const resetPage = (c: Context, userName: string, fault = '') => {
    const fields = html`
      <input name="userName" type="hidden" value="${userName}" />
      <label>Code (on the server's console) <input name="code" inputmode="numeric" required /></label>
      ${newPasswordField}
    `;
    return c.html(page('Choose a new password', form(c, 'resetPassword', fault, fields, 'Save')));
  };

  return new Hono()
    .get('/login', c => {
      const last = readToken(records.signIns, 'hosted', getCookie(c, sessionCookie) ?? '');
      return last && c.req.query('prompt') !== 'login' ? handOver(c, last.userName, last.iat) : loginPage(c);
    })
    .get('/logout', c => {
      const { client_id, logout_uri = '' } = c.req.query();
      if (client_id !== clientId) refuse(400, 'Unknown "client_id"');
      if (!isOwnUrl(c, logout_uri)) refuse(400, '"logout_uri" is not the app\'s');
      deleteCookie(c, sessionCookie, cookieScope);
      return c.redirect(logout_uri);
    })
    .post('/login', async c => {
      const field = await readForm(c);
      const person = checkPassword(records, field('userName').trim(), field('password'));
      if (!person) return loginPage(c, 'Incorrect username or password.');
      return mustChooseNewPassword(records, person) ? newPasswordPage(c, person) : signIn(c, person);
    })
    .post('/newPassword', async c => {
      const field = await readForm(c);
      const userName = readToken(records.signIns, 'challenge', field('challenge'))?.userName;
      const person = records.people.find(one => one.userName === userName);
      if (!person) return loginPage(c, 'That took too long. Please sign in again.');
      const fault = passwordFault(field('newPassword'));
      if (fault) return newPasswordPage(c, person, fault);
      chooseNewPassword(records, person, field('newPassword'));
      return signIn(c, person);
    })
    .get('/forgotPassword', c => forgotPage(c))
    .post('/forgotPassword', async c => {
      const userName = (await readForm(c))('userName').trim().toLowerCase();
      const code = String(randomInt(100000, 1000000));
      records.signIns.resetCodes.set(userName, code);
      report(`Code for the new password of ${userName}: ${code}`);
      return resetPage(c, userName);
    })
    .post('/resetPassword', async c => {
      const field = await readForm(c);
      const userName = field('userName');
      const person = records.people.find(one => one.userName === userName);
      if (!person || records.signIns.resetCodes.get(userName) !== field('code').trim()) {
        return resetPage(c, userName, 'The code is wrong.');
      }
      const fault = passwordFault(field('newPassword'));
      if (fault) return resetPage(c, userName, fault);
      records.signIns.resetCodes.delete(userName);
      chooseNewPassword(records, person, field('newPassword'));
      return signIn(c, person);
    })
    .post('/oauth2/token', async c => {
      const field = await readForm(c);
      if (field('grant_type') !== 'authorization_code')
        return c.json({ error: 'unsupported_grant_type' }, 400);
      if (field('client_id') !== clientId) return c.json({ error: 'invalid_client' }, 400);
      const grant = records.signIns.codes.get(field('code'));
      records.signIns.codes.delete(field('code'));
      const proof = createHash('sha256').update(field('code_verifier')).digest('base64url');
      const person = records.people.find(one => one.userName === grant?.userName);
      if (!grant || !person || grant.challenge !== proof || grant.redirectUri !== field('redirect_uri')) {
        report('400 hosted pages: the code, its redirect URL or its verifier is wrong');
        return c.json({ error: 'invalid_grant' }, 400);
      }
      const { accessToken, idToken, refreshToken } = issueTokens(records.signIns, person, grant.signedInAt);
      return c.json({
        access_token: accessToken,
        id_token: idToken,
        refresh_token: refreshToken,
        expires_in: 3600,
        token_type: 'Bearer',
      });
    })
    .get('/vap', c =>
      c.html(page('Value-added products', html`<p>Sample dealership: its accessories and services.</p>`)),
    )
    .get('/privacy', c =>
      c.html(
        page('Privacy policy', html`<p>Sample dealership: everything typed here stays on this computer.</p>`),
      ),
    );
};
