import { Hono } from 'hono';
import { type Service } from '@/backend/service';

/**
 * The service that stores the customers' consents. It doesn't belong to the dealership, and requires no credentials.
 */
export const consentService: Service = ({ records }) =>
  new Hono().get('/:userKey', c => c.json(records.consents.get(c.req.param('userKey')) ?? {}));
