import { Hono } from 'hono';
import { requireSignedIn } from '@/backend/http/access';
import { type Service } from '@/backend/service';
import { catalogueMasters } from './catalogue';
import { dealershipMasters } from './dealership';
import { eventMasters } from './events';
import { sessionMasters } from './session';
import { stockMasters } from './stock';

/**
 * The service for master data. The operations of `sessionMasters` come before the check for a signed-in person, because
 * users need them to sign in.
 */
export const masterService: Service = backend =>
  new Hono()
    .route('/', sessionMasters(backend))
    .use(async (c, next) => {
      requireSignedIn(backend.records, c);
      await next();
    })
    .route('/', dealershipMasters(backend))
    .route('/', catalogueMasters(backend))
    .route('/', stockMasters(backend))
    .route('/', eventMasters(backend));
