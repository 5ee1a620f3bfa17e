import { Hono } from 'hono';
import { requireKey } from '@/backend/http/access';
import { readBody, text } from '@/backend/http/fields';
import { type Service } from '@/backend/service';

const shown = 300;

export const logService: Service = ({ report }) =>
  new Hono().post('/dealora-logs', async c => {
    requireKey(c, 'LOG_API_KEY');
    const body = await readBody(c);
    const message = text(body, 'message');
    report(
      `app log ${text(body, 'streamName')}: ${message.slice(0, shown)}${message.length > shown ? ' …' : ''}`,
    );
    return c.json({ error: false });
  });
