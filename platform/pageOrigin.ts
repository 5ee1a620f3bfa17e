/** The address of the page's own server. A phone app has none. */
export const pageOrigin = '';
