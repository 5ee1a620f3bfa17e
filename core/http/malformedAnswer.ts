/**
 * Tells whether a response's body is text that looks like HTML or JSON. Such a text comes from a network's login page
 * or a broken connection instead of the service. Documents are sent as text as well, but in Base64, which never begins
 * with these characters.
 */
export const isMalformedAnswer = (body: unknown) => typeof body === 'string' && /^\s*[<{[]/.test(body);
