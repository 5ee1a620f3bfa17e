import { Hono } from 'hono';
import { type Service } from '@/backend/service';

/**
 * Service that keeps the customers' consents. It isn't part of the dealership's services and requires no credentials.
 */
export const consentService: Service = ({ records }) =>
  new Hono().get('/:userKey', c => c.json(records.consents.get(c.req.param('userKey')) ?? {}));
