import { toDataUrl } from '@/core/device/dataUrl';

/** Returns a local file or a remote document as a data URL. Throws if it can't be loaded. */
export async function convertFileToBase64(url: string): Promise<string> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`The document was answered with status ${answer.status}`);
  return toDataUrl(await answer.arrayBuffer(), answer.headers.get('content-type') ?? '');
}
