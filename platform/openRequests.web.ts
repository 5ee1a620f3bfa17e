/**
 * The `credentials` option of requests that need no session. It must be the same as in the page's preload links,
 * otherwise the browser doesn't use the preloaded responses.
 */
export const openCredentials = 'same-origin';
