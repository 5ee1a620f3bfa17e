import { toDataUrl } from '@/core/device/dataUrl';

/** A local file or a remote document as a data URL. Fails when it can't be had. */
export async function convertFileToBase64(address: string): Promise<string> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The document was answered with status ${answer.status}`);
  return toDataUrl(await answer.arrayBuffer(), answer.headers.get('content-type') ?? '');
}
