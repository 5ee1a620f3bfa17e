/** A page can't reach the browser's jar, and the session's cookie never enters it. */
export async function clearCookies(): Promise<void> {}
