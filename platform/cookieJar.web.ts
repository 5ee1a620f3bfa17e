/**
 * Does nothing, because a page can't delete the browser's cookies. The session's cookie isn't one of them: the app
 * stores it itself, and sends it in a header of its own.
 */
export async function clearCookies(): Promise<void> {}
