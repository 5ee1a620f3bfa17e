/** Pages get a tab of their own. A dialler or mail program takes the address over, and would leave an empty one. */
export async function openLink(address: string): Promise<boolean> {
  const link = document.createElement('a');
  link.href = address;
  if (/^https?:/i.test(address)) link.target = '_blank';
  link.rel = 'noopener';
  link.click();
  return true;
}
