/** Browsers lock only on https and localhost pages, and store something only there. */
export async function inOneTab(name: string, work: () => Promise<void>): Promise<void> {
  const locks = globalThis.navigator?.locks;
  await (locks ? locks.request(name, work) : work());
}
