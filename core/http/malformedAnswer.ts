/**
 * Tells whether a body is text that looks like HTML or JSON. This is what a login page of the network or a broken
 * connection leaves instead of a response. Documents are text, too, but in Base64, which never begins with these
 * characters.
 */
export const isMalformedAnswer = (body: unknown) => typeof body === 'string' && /^\s*[<{[]/.test(body);
