/**
 * Tells whether a browser may load a PDF from this URL. URLs often come from other systems, so those that would run a
 * script, or that contain data other than a PDF, are refused.
 */
export function isLoadablePdfUrl(url: string, page: string): boolean {
  if (!URL.canParse(url, page)) return false;
  const { protocol, href } = new URL(url, page);
  return ['http:', 'https:', 'blob:'].includes(protocol) || /^data:application\/pdf[;,]/i.test(href);
}
