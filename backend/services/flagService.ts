import { Hono } from 'hono';
import { createCipheriv, randomBytes } from 'node:crypto';
import { publicOrigin } from '@/backend/http/origin';
import { refuse } from '@/backend/http/refusal';
import settings from '@/backend/localSettings.json';
import { features } from '@/backend/records/flags';
import { type Service } from '@/backend/service';

/**
 * Encrypts a text as the flag service does. The result has two Base64 parts, separated by a dot: the initialisation
 * vector and the encrypted text.
 */
function encrypt(text: string): string {
  const key = Buffer.from(settings.EXPO_PUBLIC_GROWTHBOOK_DECRYPTION_KEY, 'base64');
  const start = randomBytes(16);
  const cipher = createCipheriv('aes-128-cbc', key, start);
  const encrypted = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
  return `${start.toString('base64')}.${encrypted.toString('base64')}`;
}

export const flagService: Service = ({ records }) =>
  new Hono().get('/api/features/:key', c => {
    if (c.req.param('key') !== settings.EXPO_PUBLIC_GROWTHBOOK_CLIENT_KEY) refuse(404, 'Unknown client key');
    return c.json({
      status: 200,
      features: {},
      dateUpdated: new Date().toISOString(),
      encryptedFeatures: encrypt(JSON.stringify(features(publicOrigin(c), records.flagOverrides))),
    });
  });
