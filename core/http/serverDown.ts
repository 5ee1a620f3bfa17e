import { t } from '@/i18n/i18n';
import { type ServiceKind, serviceOfAddress } from './apiKind';

const announcements: Record<ServiceKind, () => string> = {
  DMS_API: () => 'DMS SERVERS ARE DOWN WHILE ACCESSING ',
  COMMON_MATERS_API: () => 'COMMON MATERS SERVERS ARE DOWN WHILE ACCESSING ',
  ZEP_ENQUIRY_API: () => t('server.errors.zepEnquiryDown'),
  ZEP_FOLLOWUP_API: () => 'ZEP FOLLOWUP SERVERS ARE DOWN WHILE ACCESSING ',
  CMS_API: () => 'CMS SERVERS ARE DOWN WHILE ACCESSING ',
  DYNAMO_DB_API: () => 'DYNAMO DB SERVERS ARE DOWN WHILE ACCESSING ',
  WEBSITE_API: () => 'WEBSITE SERVERS ARE DOWN WHILE ACCESSING ',
};

export function getServerDownErrorMessage(address: string): string {
  const service = serviceOfAddress(address);
  return service ? announcements[service]() + shownPath(address) : 'SERVER DOWN ERROR';
}

function shownPath(address: string): string {
  const com = address.indexOf('.com');
  return com < 0 ? address.replace(/^[a-z]+:\/\/[^/?]*/i, '') : address.slice(com + '.com'.length);
}
