import { type MailComposerOptions } from 'expo-mail-composer';
import { nameOfFile, offerDownload } from './files.web';
import { mailLink } from './mailLink';

export type Mail = MailComposerOptions;

export const isMailAvailable = async () => true;

/** A link can carry neither files nor markup: the attachments go to the browser's downloads, the body as plain text. */
export async function composeMail({ recipients = [], subject, body, isHtml, attachments = [] }: Mail) {
  for (const uri of attachments) offerDownload(uri, nameOfFile(uri));
  const link = document.createElement('a');
  link.href = mailLink(recipients, { subject, body: isHtml ? plainText(body) : body });
  link.click();
}

const plainText = (html = '') => new DOMParser().parseFromString(html, 'text/html').body.textContent.trim();
