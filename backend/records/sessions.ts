import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { email, fullName, lineOfBusiness, outletName, type Person } from './people';

const secret = randomBytes(32);

export type TokenKind = 'access' | 'id' | 'refresh' | 'zep' | 'challenge' | 'hosted';
type TokenSet = { accessToken: string; idToken: string; refreshToken: string };

export type Session = { cookie: string; userName: string; refreshToken: string; accessToken: string };

export type AuthorizationCode = {
  userName: string;
  redirectUri: string;
  challenge: string;
  /** Time at which the user entered their password, in seconds since 1970 */
  signedInAt: number;
};

/**
 * The sessions, passwords and tokens of all users. Tokens have consecutive numbers, so that a test can let all existing
 * tokens expire.
 */
export type SignIns = {
  sessions: Session[];
  passwords: Record<string, string>;
  /** Codes from the identity provider's sign-in page. The app exchanges each code for tokens, which works only once. */
  codes: Map<string, AuthorizationCode>;
  /** Codes for users who have forgotten their password, by user name */
  resetCodes: Map<string, string>;
  lastToken: number;
  /** For each kind of token: all tokens up to this number have expired. */
  oldest: Partial<Record<TokenKind, number>>;
  /** Names of users who count as signed in on another device */
  elsewhere: string[];
};

export const createSignIns = (): SignIns => ({
  sessions: [],
  passwords: {},
  codes: new Map(),
  resetCodes: new Map(),
  lastToken: 0,
  oldest: {},
  elsewhere: [],
});

type Claims = {
  kind: TokenKind;
  number: number;
  iat: number;
  exp: number;
  userName: string;
  outlet: string;
};

export const secondsNow = () => Math.floor(Date.now() / 1000);

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');

const lifetime: Record<TokenKind, number> = {
  access: 3600,
  id: 3600,
  refresh: 30 * 86400,
  zep: 86400,
  challenge: 180,
  hosted: 3600,
};

export function issueToken(
  signIns: SignIns,
  kind: TokenKind,
  person: Person,
  outlet: string,
  more = {},
): string {
  signIns.lastToken += 1;
  const claims: Claims = {
    kind,
    number: signIns.lastToken,
    iat: secondsNow(),
    exp: secondsNow() + lifetime[kind],
    userName: person.userName,
    outlet,
  };
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, ...more })}`;
  return `${text}.${sign(text)}`;
}

/** Returns the contents of a token. Returns undefined if the token is forged, has expired or is of another kind. */
export function readToken(signIns: SignIns, kind: TokenKind, token: string): Claims | undefined {
  const [head = '', payload = '', signature = ''] = token.split('.');
  const expected = Buffer.from(sign(`${head}.${payload}`));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  // The signature is valid, so `issueToken` has written this JSON, and it needs no further checks.
  const claims: Claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
  const isCurrent = claims.exp > Date.now() / 1000 && claims.number > (signIns.oldest[kind] ?? 0);
  return claims.kind === kind && isCurrent ? claims : undefined;
}

/**
 * Creates the three tokens that the identity provider returns after a sign-in. The identity token contains the user's
 * profile.
 */
export function issueTokens(signIns: SignIns, person: Person, signedInAt = secondsNow()): TokenSet {
  const [dealerCode = ''] = person.outlets;
  const profile = {
    auth_time: signedInAt,
    'custom:roles': JSON.stringify({
      dealerCode,
      designation: person.designation,
      userType: 'DEALER',
      lob: [lineOfBusiness],
    }),
    'custom:dealerName': outletName(dealerCode),
    'custom:businessEmailId': email(person),
    'custom:displayName': fullName(person),
    'custom:managerCode': person.managerCode,
    'custom:employeeCode': person.code,
    'custom:userName': person.userName,
  };
  return {
    accessToken: issueToken(signIns, 'access', person, dealerCode),
    idToken: issueToken(signIns, 'id', person, dealerCode, profile),
    refreshToken: issueToken(signIns, 'refresh', person, dealerCode),
  };
}

export function expireTokens(signIns: SignIns, renewable: boolean) {
  signIns.oldest.access = signIns.oldest.zep = signIns.lastToken;
  if (!renewable) signIns.oldest.refresh = signIns.lastToken;
}

const cookieName = 'dealora-session';

/** Adds a session with a new cookie. */
export function openSession(signIns: SignIns, session: Omit<Session, 'cookie'>): Session {
  const opened = { ...session, cookie: randomBytes(18).toString('base64url') };
  signIns.sessions.push(opened);
  return opened;
}

export const endSessions = (signIns: SignIns, ended: (session: Session) => boolean) => {
  signIns.sessions = signIns.sessions.filter(session => !ended(session));
};

export const asSetCookie = (session: Session) =>
  `${cookieName}=${session.cookie}; Path=/; HttpOnly; SameSite=Lax`;

/**
 * Finds the session that a Cookie header belongs to. The header can contain attributes such as "Path", because the app
 * sends back the complete Set-Cookie header.
 */
export function findSession(signIns: SignIns, cookieHeader = ''): Session | undefined {
  const value = cookieHeader
    .split(';')
    .map(part => part.trim().split('='))
    .find(([name]) => name === cookieName)?.[1];
  return signIns.sessions.find(session => session.cookie === value);
}
