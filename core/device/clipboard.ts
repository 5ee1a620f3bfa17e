import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { writeToClipboard } from '@/platform/clipboard';

export async function copyTextToClipboard(text: string, message?: string): Promise<void> {
  try {
    await writeToClipboard(text);
    toast.success(message || 'Text Has Been Copied');
  } catch {
    toast.error(t('common.errors.somethingWrong')); // a browser may refuse access to the clipboard
  }
}
