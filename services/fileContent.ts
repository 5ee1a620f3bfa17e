import { toDataAddress } from '@/core/device/dataAddress';

/** A local file or a remote document as a data address. Fails when it can't be had. */
export async function convertFileToBase64(address: string): Promise<string> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The document was answered with status ${answer.status}`);
  return toDataAddress(await answer.arrayBuffer(), answer.headers.get('content-type') ?? '');
}
