/**
 * Opens a URL. Pages open in a new tab. A URL for the dialler or the mail app doesn't, because the tab would stay
 * empty.
 */
export async function openLink(address: string): Promise<boolean> {
  const link = document.createElement('a');
  link.href = address;
  if (/^https?:/i.test(address)) link.target = '_blank';
  link.rel = 'noopener';
  link.click();
  return true;
}
