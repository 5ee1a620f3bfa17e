/** Returns bytes as a "data:" URL. The part after its first comma is their Base64 text. */
export function toDataUrl(content: ArrayBuffer, type: string): string {
  const bytes = new Uint8Array(content);
  const piece = 8192; // a call with more arguments would overflow the stack
  let binary = '';
  for (let at = 0; at < bytes.length; at += piece) {
    binary += String.fromCharCode(...bytes.subarray(at, at + piece));
  }
  return `data:${type || 'application/octet-stream'};base64,${btoa(binary)}`;
}
