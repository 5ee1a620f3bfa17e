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

/** No such protocol exists, so a request to a service without an address fails instead of reaching someone else. */
const NO_ADDRESS = 'unconfigured:';

/** Where a service is now: it may change while the app runs. */
const baseOf = (service: ServiceId) =>
  getValueFromGrowthBook('BASE_URL')[services[service].base] || NO_ADDRESS;

/** The service that is asked whether the network is there. */
export const reachableAddress = () => baseOf('COMMON_MASTERS');

/** The absolute address of one operation. */
export function getUrlFromConfigurations<Service extends ServiceId>(
  service: Service,
  key: EndpointKey<Service>,
  suffix = '',
): string {
  const { paths } = services[service];
  const path = (paths as (typeof services)[Service]['paths'])[key];
  return `${baseOf(service)}${path}${suffix}`;
}
