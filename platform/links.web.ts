/**
 * Opens a URL. Web pages open in a new tab. Phone and mail links don't, because they would leave an empty tab behind.
 */
export async function openLink(url: string): Promise<boolean> {
  const link = document.createElement('a');
  link.href = url;
  if (/^https?:/i.test(url)) link.target = '_blank';
  link.rel = 'noopener';
  link.click();
  return true;
}
