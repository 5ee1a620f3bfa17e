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

/** A request whose credentials have been checked */
export type ZepCall = {
  body: Fields;
  query: Record<string, string>;
  /** The variable parts of the path. For "/v1/lead-scoring/score/:id", `params.id` is the id. */
  params: Record<string, string>;
  records: Records;
  session: Session;
  person: Person;
  /** The outlet at which the person is currently working */
  outlet: string;
  /** The HTTP request. Operations use it to build URLs that lead to this server. */
  c: Context;
};

/**
 * The response of an operation. An object is sent as JSON. A text, such as a Base64 document, and a `Response` are sent
 * as they are.
 */
export type ZepAnswer = Fields | string | Response;

/** Operations by path. The method is POST, unless the key begins with another method, as in "GET /v1/…". */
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

/** Returns the response to a valid request that isn't allowed. Its status is 200, as in the real service. */
export const declined = (message: string): Fields => ({ error: true, message: [message] });

const consentOperations = /update-cmp-data|restful\/(verify-user-otp|send-user-otp|get-dlra-translation)/;

/**
 * The path of the enquiry summary. The app requests this document without its usual HTTP client, so the header
 * `user-app` is missing.
 */
const documentPreview = /create-lead-preview$/;

function identify(records: Records, c: Context): Pick<ZepCall, 'session' | 'person' | 'outlet'> {
  if (!documentPreview.test(c.req.path)) requireApp(c);
  requirePortalOrigin(c);
  requireKey(c, consentOperations.test(c.req.path) ? 'CONSENT_API_KEY' : 'SERVICE_API_KEY');
  const session = requireSession(records, c);
  const access = readToken(records.signIns, 'access', bearer(c, 'x-api-cog'));
  const token = bearer(c, 'authorization');
  // During the sign-in, the app doesn't have this service's own token yet, and sends its access token instead.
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
