/** A phone has all screens with it. */
export async function loadScreenScripts(): Promise<void> {}
