/**
 * The bytes of a Base64 text as the body of a request. React Native decodes them outside of JavaScript, which would keep
 * the app from answering for as long. What is no such text shows it at its beginning.
 */
export function base64Body(base64: string): { base64: string } {
  if (/[^\w+/=\s]/.test(base64.slice(0, 100))) throw new Error('The file is no Base64 text');
  return { base64 };
}
