/**
 * Runs work that only one browser tab may do at a time. Browsers offer locks only on https and localhost pages. On
 * other pages, the work runs without a lock. This is safe, because there each tab keeps its data in its own memory.
 */
export async function inOneTab(name: string, work: () => Promise<void>): Promise<void> {
  const locks = globalThis.navigator?.locks;
  await (locks ? locks.request(name, work) : work());
}
