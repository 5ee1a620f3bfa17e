import { t } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { toast } from '@/core/screen/toast';

export async function handleOnClickVAP(): Promise<void> {
  const address = getValueFromGrowthBook('VAP_LINK');
  if (!address || !(await openLink(address))) toast.error(t('common.errors.somethingWrong'));
}

/** Opens a "mailto:" link or the like. */
export async function openEmailLinking(address: string): Promise<void> {
  if (!(await openLink(address))) console.warn(`Can't handle URL: ${address}`);
}
