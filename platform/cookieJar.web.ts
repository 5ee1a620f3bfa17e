/**
 * Does nothing, because a page can't delete the browser's cookies. The session's cookie isn't among the browser's
 * cookies: the app stores it itself, and sends it in a header of its own.
 */
export async function clearCookies(): Promise<void> {}
