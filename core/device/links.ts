import { toast } from '@/core/screen/toast';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { getPhoneNumberAppendedWithPrefix } from '@/core/values/phones';
import { t } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { mailLink } from '@/platform/mailLink';

export async function handleOnClickVAP(): Promise<void> {
  const url = getValueFromGrowthBook('VAP_LINK');
  if (!url || !(await openLink(url))) toast.error(t('common.errors.somethingWrong'));
}

/** Opens a link to another app, such as "mailto:". */
export async function openEmailLinking(url: string): Promise<void> {
  if (!(await openLink(url))) console.warn(`Can't handle URL: ${url}`);
}

export const mailCustomer = (email: string) => openLink(mailLink([email]));

/**
 * Opens the dialler with a customer's number. Stored numbers may contain characters that aren't part of a phone number,
 * such as "*" and "#". These are removed.
 */
export const callCustomer = (number: string) =>
  openLink(`tel:${getPhoneNumberAppendedWithPrefix(number).replace(/[^\d+().-]/g, '')}`);
