/** Returns a link that opens a new mail. Everything is encoded, so that no value can add another recipient or field. */
export function mailLink(recipients: string[], texts: { subject?: string; body?: string } = {}): string {
  const to = recipients.map(email => encodeURIComponent(email.trim()).replaceAll('%40', '@'));
  const fields = Object.entries(texts).filter(([, text]) => text);
  const pairs = fields.map(([name, text]) => `${name}=${encodeURIComponent(text)}`);
  return `mailto:${to.join(',')}${pairs.length > 0 ? '?' : ''}${pairs.join('&')}`;
}
