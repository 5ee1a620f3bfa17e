/** Both functions do nothing, because a phone app contains the scripts of all its screens. */
export const announceScreen = (_load: () => Promise<unknown>) => {};
export async function loadScreenScripts(): Promise<void> {}
