import { t } from '@/i18n/i18n';
import { type ServiceKind, serviceOfUrl } from './apiKind';

const announcements: Record<ServiceKind, () => string> = {
  DMS_API: () => 'DMS SERVERS ARE DOWN WHILE ACCESSING ',
  COMMON_MATERS_API: () => 'COMMON MATERS SERVERS ARE DOWN WHILE ACCESSING ',
  ZEP_ENQUIRY_API: () => t('server.errors.zepEnquiryDown'),
  ZEP_FOLLOWUP_API: () => 'ZEP FOLLOWUP SERVERS ARE DOWN WHILE ACCESSING ',
  CMS_API: () => 'CMS SERVERS ARE DOWN WHILE ACCESSING ',
  DYNAMO_DB_API: () => 'DYNAMO DB SERVERS ARE DOWN WHILE ACCESSING ',
  WEBSITE_API: () => 'WEBSITE SERVERS ARE DOWN WHILE ACCESSING ',
};

export function getServerDownErrorMessage(url: string): string {
  const service = serviceOfUrl(url);
  return service ? announcements[service]() + shownPath(url) : 'SERVER DOWN ERROR';
}

function shownPath(url: string): string {
  const com = url.indexOf('.com');
  return com < 0 ? url.replace(/^[a-z]+:\/\/[^/?]*/i, '') : url.slice(com + '.com'.length);
}
