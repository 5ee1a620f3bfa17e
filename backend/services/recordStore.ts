import { Hono } from 'hono';
import { requireKey } from '@/backend/http/access';
import { query } from '@/backend/http/query';
import { refuse } from '@/backend/http/refusal';
import { lookupTables, statusReasons } from '@/backend/records/lookupTables';
import { type Service } from '@/backend/service';

export const recordStore: Service = () =>
  new Hono()
    .use(async (c, next) => {
      requireKey(c, 'SERVICE_API_KEY');
      await next();
    })
    .get('/status-reason', c => c.json({ Items: statusReasons[query(c, 'status_id')] ?? [] }))
    .get('/:table', c =>
      c.json({ Items: lookupTables[c.req.param('table')] ?? refuse(404, 'No such table') }),
    );
