import { growthBookClient } from '@/core/settings/flagClient';
import { appendCloudFrontUrl } from './storedFiles';

test.each([
  ['sign.png', 'https://cdn.example/signatures/sign.png'],
  ['2024/sign.png', 'https://cdn.example/signatures/2024/sign.png'],
  ['https://old.example.com/a/b/sign.png', 'https://cdn.example/signatures/sign.png'],
  ['https://old.example.net/sign.png', 'https://cdn.example/signatures/sign.png'],
  ['http://localhost:8080/storage/sign.png', 'https://cdn.example/signatures/sign.png'],
  ['', undefined],
])('the stored file %j is loaded from the URL %s', async (stored, url) => {
  const defaultValue = { DIGITAL_SIGNATURE_BUCKET_CLOUDFRONT: 'https://cdn.example/signatures' };
  await growthBookClient.setPayload({ features: { CLOUD_CONFIGURATION: { defaultValue } } });
  expect(appendCloudFrontUrl(stored, 'DIGITAL_SIGNATURE')).toBe(url);
  expect(appendCloudFrontUrl(stored, 'ID_PROOF')).toBeUndefined();
});
