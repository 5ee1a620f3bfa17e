import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import {
  CMS_URL,
  COMMON_MASTERS_URL,
  DMS_URL,
  DYNAMO_DB_URL,
  WEBSITE_URL,
  ZEP_ENQUIRIES_URL,
  ZEP_FOLLOWUP_URL,
} from './paths';

const services = {
  ZEP_ENQUIRIES: { base: 'zepEnquiries', paths: ZEP_ENQUIRIES_URL },
  ZEP_FOLLOWUP: { base: 'zepFollowup', paths: ZEP_FOLLOWUP_URL },
  COMMON_MASTERS: { base: 'commonMaster', paths: COMMON_MASTERS_URL },
  DMS: { base: 'dms', paths: DMS_URL },
  CMS: { base: 'cms', paths: CMS_URL },
  WEBSITE: { base: 'website', paths: WEBSITE_URL },
  DYNAMO_DB: { base: 'dynamoDb', paths: DYNAMO_DB_URL },
} as const;

export type ServiceId = keyof typeof services;
export type EndpointKey<Service extends ServiceId> = keyof (typeof services)[Service]['paths'];

/**
 * Used as the base URL of a service that has none in the settings. No such protocol exists, so the request fails
 * instead of reaching another server.
 */
const NO_BASE_URL = 'unconfigured:';

/** Returns the current base URL of a service. It can change while the app is running. */
const baseOf = (service: ServiceId) =>
  getValueFromGrowthBook('BASE_URL')[services[service].base] || NO_BASE_URL;

/** Returns the URL that is requested to check whether the network works. */
export const getReachabilityUrl = () => baseOf('COMMON_MASTERS');

/** Returns the absolute URL of an operation. */
export function getUrlFromConfigurations<Service extends ServiceId>(
  service: Service,
  key: EndpointKey<Service>,
  suffix = '',
): string {
  const { paths } = services[service];
  const path = (paths as (typeof services)[Service]['paths'])[key];
  return `${baseOf(service)}${path}${suffix}`;
}
