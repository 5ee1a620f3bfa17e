/** The origin of the page's own server. Empty, because a phone app has none. */
export const pageOrigin = '';
