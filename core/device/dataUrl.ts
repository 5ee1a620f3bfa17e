/** Bytes as the text of a "data:" URL, whose part after the first comma is their Base64 form. */
export function toDataUrl(content: ArrayBuffer, type: string): string {
  const bytes = new Uint8Array(content);
  const piece = 8192; // more arguments in one call than this overflow the stack
  let binary = '';
  for (let at = 0; at < bytes.length; at += piece) {
    binary += String.fromCharCode(...bytes.subarray(at, at + piece));
  }
  return `data:${type || 'application/octet-stream'};base64,${btoa(binary)}`;
}
