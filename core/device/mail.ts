import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { downloadFile } from '@/platform/files';
import { composeMail, isMailAvailable, type Mail } from '@/platform/mail';
import { safeFileName } from './fileNames';

/**
 * Opens the mail composer. Attachments are URLs of local or remote files. If an attachment can't be downloaded, the
 * mail is opened without it. If the composer can't be opened, shows an error and returns false.
 */
export async function sendSystemMail(mail: Mail): Promise<boolean> {
  try {
    if (!(await isMailAvailable())) {
      toast.error('Mail services are not available on this device');
      return false;
    }
    await composeMail({ ...mail, attachments: await localFiles(mail.attachments ?? []) });
    return true;
  } catch (error) {
    console.warn('Error sending email:', error instanceof Error ? error.message : undefined);
    toast.error(t('common.errors.somethingWrong'));
    return false;
  }
}

/** Opens a mail to a customer, with the summary of their enquiry attached. `title` is the name of the vehicle model. */
export async function handleSendingSystemEmail(
  email: string,
  attachment: string,
  title: string,
): Promise<void> {
  const isComposed = await sendSystemMail({
    recipients: [email],
    attachments: [attachment],
    subject: `${title} ${t('createEnquiry.enquirySummary.mailContent.subject')}`,
    body: `<b>${t('createEnquiry.enquirySummary.mailContent.body')} ${escapeHtml(title)}</b>`,
    isHtml: true,
  });
  if (isComposed) toast.success(t('createEnquiry.enquirySummary.actions.enquirySharedSuccess'));
}

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);

async function localFiles(urls: string[]): Promise<string[]> {
  const files: string[] = [];
  for (const url of urls) {
    if (!/^https?:\/\//i.test(url)) {
      files.push(url);
      continue;
    }
    try {
      files.push(await downloadFile(url, nameInPath(url), 'cache'));
    } catch {
      console.warn(`Failed to download attachment: ${url}`);
    }
  }
  return files;
}

function nameInPath(url: string): string {
  const path = url.replace(/[?#].*$/, '');
  return safeFileName(path.slice(path.lastIndexOf('/') + 1));
}
