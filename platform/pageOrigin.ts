/** The origin of the server that the web page was loaded from. Empty on a phone, where there is no such server. */
export const pageOrigin = '';
