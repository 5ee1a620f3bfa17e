import { type MailComposerOptions } from 'expo-mail-composer';
import { nameOfFile, offerDownload } from './files.web';
import { mailLink } from './mailLink';

export type Mail = MailComposerOptions;

export const isMailAvailable = async () => true;

/**
 * Opens a "mailto:" link. Such a link can't contain files or HTML, so the attachments are downloaded for the user to
 * attach, and the body is sent as plain text.
 */
export async function composeMail({ recipients = [], subject, body, isHtml, attachments = [] }: Mail) {
  for (const uri of attachments) offerDownload(uri, nameOfFile(uri));
  const link = document.createElement('a');
  link.href = mailLink(recipients, { subject, body: isHtml ? plainText(body) : body });
  link.click();
}

const plainText = (html = '') => new DOMParser().parseFromString(html, 'text/html').body.textContent.trim();
