/**
 * Runs work that only one tab may do at a time. Browsers offer locks only on HTTPS and localhost pages, but elsewhere
 * nothing is stored either.
 */
export async function inOneTab(name: string, work: () => Promise<void>): Promise<void> {
  const locks = globalThis.navigator?.locks;
  await (locks ? locks.request(name, work) : work());
}
