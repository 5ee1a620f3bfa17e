import { Hono } from 'hono';
import { optionalNumber, optionalText, readBody, text } from '@/backend/http/fields';
import { expireTokens } from '@/backend/records/sessions';
import { type Service } from '@/backend/service';

/** For tests and testers: simulates what can happen to a real back end, such as errors and expired tokens. */
export const controlService: Service = ({ records, createRecords, faults }) =>
  new Hono()
    .post('/reset', c => {
      Object.assign(records, createRecords());
      faults.clear();
      return c.json({ done: true });
    })
    .post('/faults', async c => {
      const body = await readBody(c);
      faults.add({
        path: text(body, 'path'),
        status: optionalNumber(body, 'status'),
        message: optionalText(body, 'message') || undefined,
        delay: optionalNumber(body, 'delay'),
        after: body.after === true,
        times: body.times === 'always' ? Infinity : (optionalNumber(body, 'times') ?? 1),
      });
      return c.json({ done: true });
    })
    .delete('/faults', c => {
      faults.clear();
      return c.json({ done: true });
    })
    // Lets all access tokens and all tokens of the lead system expire. With {"renewable": false}, the app can't renew
    // them, so the user has to sign in again.
    .post('/expired-tokens', async c => {
      expireTokens(records.signIns, (await readBody(c)).renewable !== false);
      return c.json({ done: true });
    })
    .post('/other-session', async c => {
      records.signIns.elsewhere.push(text(await readBody(c), 'userName'));
      return c.json({ done: true });
    })
    .put('/flags', async c => {
      records.flagOverrides = { ...records.flagOverrides, ...(await readBody(c)) };
      return c.json({ done: true });
    });
