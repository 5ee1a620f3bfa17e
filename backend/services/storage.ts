import { type Context, Hono } from 'hono';
import { publicOrigin } from '@/backend/http/origin';
import { refuse } from '@/backend/http/refusal';
import { type Service } from '@/backend/service';

/** Where one upload may be put, and read back from: what the enquiry service hands out as `preSignedURL`. */
export const uploadAddress = (c: Context, bucket: string, name: string) =>
  `${publicOrigin(c)}/storage/${encodeURIComponent(bucket)}/${encodeURIComponent(name)}`;

export const storageService: Service = ({ records }) =>
  new Hono()
    .put('/:bucket/:name{.+}', async c => {
      const bytes = await c.req.arrayBuffer();
      if (bytes.byteLength === 0) refuse(400, 'The file is empty');
      records.uploads.set(`${c.req.param('bucket')}/${c.req.param('name')}`, {
        type: c.req.header('content-type') ?? 'application/octet-stream',
        bytes,
      });
      return c.body(null, 200);
    })
    .get('/:bucket/:name{.+}', c => {
      const file = records.uploads.get(`${c.req.param('bucket')}/${c.req.param('name')}`);
      if (!file) return refuse(404, 'No such file');
      // Sample files come from anywhere: none may run as a page of this origin.
      return c.body(file.bytes, 200, { 'Content-Type': file.type, 'Content-Security-Policy': 'sandbox' });
    });
