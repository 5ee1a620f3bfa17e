/** Does nothing: a page can't delete the browser's cookies, and the session's cookie is never among them. */
export async function clearCookies(): Promise<void> {}
