import { type Context, Hono } from 'hono';
import { publicOrigin } from '@/backend/http/origin';
import { refuse } from '@/backend/http/refusal';
import { type Service } from '@/backend/service';

/**
 * Returns the URL at which a file is uploaded and can then be read. The app gets it from the enquiry service as
 * `preSignedURL`.
 */
export const uploadUrl = (c: Context, bucket: string, name: string) =>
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
      // An uploaded file could be a web page with scripts. With "sandbox", a browser doesn't give such a page access to
      // this website's data.
      return c.body(file.bytes, 200, { 'Content-Type': file.type, 'Content-Security-Policy': 'sandbox' });
    });
