import { t } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { toast } from '@/core/screen/toast';
import { getPhoneNumberAppendedWithPrefix } from '@/core/values/phones';

export async function handleOnClickVAP(): Promise<void> {
  const address = getValueFromGrowthBook('VAP_LINK');
  if (!address || !(await openLink(address))) toast.error(t('common.errors.somethingWrong'));
}

/** Opens a "mailto:" link or the like. */
export async function openEmailLinking(address: string): Promise<void> {
  if (!(await openLink(address))) console.warn(`Can't handle URL: ${address}`);
}

/** Opens a new mail to a customer. Whatever was stored as the address adds no further recipient, subject or text. */
export const mailCustomer = (address: string) =>
  openLink(`mailto:${encodeURIComponent(address.trim()).replaceAll('%40', '@')}`);

/** Opens the dialler with a customer's number. What else was stored with it, such as "*" and "#", is no part of a number. */
export const callCustomer = (number: string) =>
  openLink(`tel:${getPhoneNumberAppendedWithPrefix(number).replace(/[^\d+().-]/g, '')}`);
