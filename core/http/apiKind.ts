import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';

// The order matters: a URL gets the kind of the first service whose base URL it contains.
const services = [
  { base: 'dms', kind: 'DMS_API' },
  { base: 'commonMaster', kind: 'COMMON_MATERS_API' },
  { base: 'zepEnquiries', kind: 'ZEP_ENQUIRY_API' },
  { base: 'zepFollowup', kind: 'ZEP_FOLLOWUP_API' },
  { base: 'cms', kind: 'CMS_API' },
  { base: 'dynamoDb', kind: 'DYNAMO_DB_API' },
  { base: 'website', kind: 'WEBSITE_API' },
] as const;

export type ServiceKind = (typeof services)[number]['kind'];
export type ApiKind = ServiceKind | 'GENERATE_TOKEN_COMMON_MASTERS_API' | 'CONSENT_API' | 'OTHER_API';

const contains = (url: string, part: string | undefined) => !!part && url.includes(part);

export function serviceOfUrl(url: string): ServiceKind | undefined {
  const baseUrls = getValueFromGrowthBook('BASE_URL');
  return services.find(({ base }) => contains(url, baseUrls[base]))?.kind;
}

export function checkAPIName(url: string): ApiKind {
  if (url.includes('generateTokens')) return 'GENERATE_TOKEN_COMMON_MASTERS_API';
  const service = serviceOfUrl(url);
  if (service) return service;
  return contains(url, getValueFromGrowthBook('CONSENT_URL')) ? 'CONSENT_API' : 'OTHER_API';
}

/**
 * Tells whether a URL may get the session's credentials: it must be a configured base URL or start with one.
 * `checkAPIName` isn't strict enough for this, because it finds a base URL anywhere in the text. Any host could then
 * get the credentials by naming a service in its path.
 */
export function isServiceUrl(url: string): boolean {
  const baseUrls = getValueFromGrowthBook('BASE_URL');
  return services.some(({ base }) => {
    const start = baseUrls[base];
    return !!start && url.startsWith(start) && ['', '/', '?'].includes(url.charAt(start.length));
  });
}
