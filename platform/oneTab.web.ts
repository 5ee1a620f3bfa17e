/**
 * Runs work that only one browser tab may do at a time. Browsers offer locks only on HTTPS and localhost pages. On
 * other pages the work just runs, which does no harm, because nothing is stored there.
 */
export async function inOneTab(name: string, work: () => Promise<void>): Promise<void> {
  const locks = globalThis.navigator?.locks;
  await (locks ? locks.request(name, work) : work());
}
