/**
 * Whether a body is a page or a piece of JSON, left as text: what a network's login page or a cut connection puts in
 * place of an answer. Documents come as text, too, but as Base64, which never begins like this.
 */
export const isMalformedAnswer = (body: unknown) => typeof body === 'string' && /^\s*[<{[]/.test(body);
