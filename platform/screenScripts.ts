/** Does nothing, because on a phone all screens are part of the app. */
export const announceScreen = (_load: () => Promise<unknown>) => {};
export async function loadScreenScripts(): Promise<void> {}
