/**
 * Whether a browser may load a document's address, which often comes from outside: it then becomes no script and
 * no page of its own.
 */
export function isLoadablePdfAddress(address: string, page: string): boolean {
  if (!URL.canParse(address, page)) return false;
  const { protocol, href } = new URL(address, page);
  return ['http:', 'https:', 'blob:'].includes(protocol) || /^data:application\/pdf[;,]/i.test(href);
}
