import { decodeBase64 } from './base64';

/** A browser has no folder of the app's own: files live in memory under object addresses. */
export function documentDirectory(): string {
  return '';
}

/** They end with the page. */
export async function deleteDocuments(): Promise<void> {}

// Object addresses don't tell what their file is called.
const names = new Map<string, string>();

export const nameOfFile = (uri: string) => names.get(uri) ?? 'file';

function keep(name: string, content: Blob): string {
  const uri = URL.createObjectURL(content);
  names.set(uri, name);
  return uri;
}

export async function writeBase64File(name: string, base64: string): Promise<string> {
  return keep(name, new Blob([decodeBase64(base64)], { type: typeOfName(name) }));
}

export async function downloadFile(
  url: string,
  name: string,
  _folder: 'document' | 'cache' = 'document',
): Promise<string> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`The download was answered with status ${answer.status}`);
  return keep(name, await answer.blob());
}

export async function keepDownload(url: string, name: string): Promise<void> {
  offerDownload(await downloadFile(url, name), name);
}

export async function fileSize(uri: string): Promise<number | undefined> {
  try {
    return (await (await fetch(uri)).blob()).size;
  } catch {
    return undefined;
  }
}

export async function deleteFile(uri: string): Promise<void> {
  URL.revokeObjectURL(uri);
  names.delete(uri);
}

export async function savePdfToPickedFolder(name: string, base64: string): Promise<boolean> {
  offerDownload(URL.createObjectURL(new Blob([decodeBase64(base64)], { type: typeOfName('.pdf') })), name);
  return true;
}

/** Hands an object address to the browser's own downloads. */
export function offerDownload(uri: string, name: string): void {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
}

/** PDF documents are also shown from their object address, which needs their type. */
function typeOfName(name: string): string {
  return name.toLowerCase().endsWith('.pdf') ? 'application/pdf' : 'application/octet-stream';
}
