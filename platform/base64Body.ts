/**
 * Returns a Base64 text as the body of a request. React Native decodes the text outside of JavaScript, because decoding
 * it in JavaScript would block the app. Throws if the beginning of the text isn't Base64.
 */
export function base64Body(base64: string): { base64: string } {
  if (/[^\w+/=\s]/.test(base64.slice(0, 100))) throw new Error('The file is no Base64 text');
  return { base64 };
}
