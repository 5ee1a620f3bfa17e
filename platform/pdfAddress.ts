/**
 * Tells whether a browser may load a document's URL. It often comes from outside, and must not run as a script or open
 * as a page of its own.
 */
export function isLoadablePdfAddress(address: string, page: string): boolean {
  if (!URL.canParse(address, page)) return false;
  const { protocol, href } = new URL(address, page);
  return ['http:', 'https:', 'blob:'].includes(protocol) || /^data:application\/pdf[;,]/i.test(href);
}
