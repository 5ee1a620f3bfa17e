import { type Context, Hono } from 'hono';
import {
  bearer,
  findPerson,
  requireApp,
  requireKey,
  requirePortalOrigin,
  requireSession,
} from '@/backend/http/access';
import { type Fields, readBody } from '@/backend/http/fields';
import { refuse } from '@/backend/http/refusal';
import { type Person } from '@/backend/records/people';
import { type Records } from '@/backend/records/records';
import { readToken, type Session } from '@/backend/records/sessions';
import { type Backend } from '@/backend/service';

/** One call of an operation, after its credentials were checked */
export type ZepCall = {
  body: Fields;
  query: Record<string, string>;
  /** The variable parts of the path: "/v1/lead-scoring/score/:id" gives `params.id`. */
  params: Record<string, string>;
  records: Records;
  session: Session;
  person: Person;
  /** Outlet at which the person is working now */
  outlet: string;
  /** The HTTP request, needed for URLs of this server in responses */
  c: Context;
};

/** Response of an operation: a JSON body, a plain text (for documents) or a finished response (for pictures). */
export type ZepAnswer = Fields | string | Response;

/** Operations by path. The method is POST unless the key names another one, as in "GET /v1/…". */
export type ZepOperations = Record<string, (call: ZepCall) => ZepAnswer | Promise<ZepAnswer>>;

export const success = (data: unknown, more: Fields = {}): Fields => ({
  error: false,
  message: ['Success'],
  data,
  ...more,
});

export const done = (message: string, more: Fields = {}): Fields => ({
  error: false,
  message: [message],
  ...more,
});

/** Declines a request that is understood but not allowed. The service sends this with status 200. */
export const declined = (message: string): Fields => ({ error: true, message: [message] });

const consentOperations = /update-cmp-data|restful\/(verify-user-otp|send-user-otp|get-dlra-translation)/;

/**
 * A document that the app requests without its usual HTTP client, so that only the portal's origin identifies the app.
 */
const documentPreview = /create-lead-preview$/;

function identify(records: Records, c: Context): Pick<ZepCall, 'session' | 'person' | 'outlet'> {
  if (!documentPreview.test(c.req.path)) requireApp(c);
  requirePortalOrigin(c);
  requireKey(c, consentOperations.test(c.req.path) ? 'CONSENT_API_KEY' : 'SERVICE_API_KEY');
  const session = requireSession(records, c);
  const access = readToken(records.signIns, 'access', bearer(c, 'x-api-cog'));
  const token = bearer(c, 'authorization');
  // Before the back-end sign-in, the app sends its access token instead of the service's own token.
  const claims = readToken(records.signIns, 'zep', token) ?? readToken(records.signIns, 'access', token);
  if (!access || !claims) return refuse(401, 'A bearer token is missing or has expired');
  if (claims.userName !== session.userName) return refuse(403, 'The token belongs to another session');
  return { session, person: findPerson(records, claims.userName), outlet: claims.outlet };
}

export function zepService({ records }: Backend, subjects: ZepOperations[]): Hono {
  const service = new Hono();
  for (const [key, operation] of subjects.flatMap(subject => Object.entries(subject))) {
    const [path = '', method = 'POST'] = key.split(' ').reverse();
    service.on(method, path, async c => {
      const caller = identify(records, c);
      const body = method === 'GET' ? {} : await readBody(c);
      const answer = await operation({
        ...caller,
        body,
        query: c.req.query(),
        params: c.req.param(),
        records,
        c,
      });
      if (answer instanceof Response) return answer;
      return typeof answer === 'string' ? c.text(answer) : c.json(answer);
    });
  }
  return service;
}
