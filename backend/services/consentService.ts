import { Hono } from 'hono';
import { type Service } from '@/backend/service';

/** The keeper of the consents, outside the dealership's services: it wants no credentials. */
export const consentService: Service = ({ records }) =>
  new Hono().get('/:userKey', c => c.json(records.consents.get(c.req.param('userKey')) ?? {}));
