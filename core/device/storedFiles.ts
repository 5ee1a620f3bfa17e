import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';

const baseUrlKeys = {
  DIGITAL_SIGNATURE: 'DIGITAL_SIGNATURE_BUCKET_CLOUDFRONT',
  TEST_DRIVE_ROUTE: 'TEST_DRIVE_ROUTE_MAP_BUCKET_CLOUDFRONT',
  ID_PROOF: 'ID_PROOF_BUCKET_CLOUDFRONT',
  AGREEMENT_DOCUMENT: 'AGREEMENT_DOCUMENT_BUCKET_CLOUDFRONT',
} as const;

export type StoredFileKind = keyof typeof baseUrlKeys;

/**
 * Returns the URL that shows an uploaded file. `stored` is the file's name or, in older records, a full URL, of which
 * only the file name is used.
 */
export function appendCloudFrontUrl(
  stored: string | null | undefined,
  kind: StoredFileKind,
): string | undefined {
  const base = getValueFromGrowthBook('CLOUD_CONFIGURATION')?.[baseUrlKeys[kind]];
  if (!stored || !base) return undefined;
  const isFullUrl = /^https?:/i.test(stored) || stored.includes('.com/') || stored.includes('.net/');
  return `${base}/${isFullUrl ? stored.slice(stored.lastIndexOf('/') + 1) : stored}`;
}
