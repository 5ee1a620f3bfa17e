/**
 * The `credentials` option of requests that need no session. Cookies are left out, because to read them a phone would
 * have to load its whole browser engine while the app starts.
 */
export const openCredentials = 'omit';
