/**
 * Tells whether a browser may load a PDF from this URL. URLs often come from other systems, so those that would run a
 * script, or that contain data other than a PDF, are refused.
 */
export function isLoadablePdfAddress(address: string, page: string): boolean {
  if (!URL.canParse(address, page)) return false;
  const { protocol, href } = new URL(address, page);
  return ['http:', 'https:', 'blob:'].includes(protocol) || /^data:application\/pdf[;,]/i.test(href);
}
