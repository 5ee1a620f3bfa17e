/** A phone has all screens with it. */
export const announceScreen = (_load: () => Promise<unknown>) => {};
export async function loadScreenScripts(): Promise<void> {}
