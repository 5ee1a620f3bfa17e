import { decodeBase64 } from './base64';

/**
 * Returns an empty text, because a browser gives the app no folder. Files are kept in memory instead, under object
 * URLs.
 */
export function documentDirectory(): string {
  return '';
}

/** Does nothing, because the browser discards the files when the page is closed. */
export async function deleteDocuments(): Promise<void> {}

// File names by object URL, which doesn't contain the name itself.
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

/** Lets the browser download the file with the given object URL. */
export function offerDownload(uri: string, name: string): void {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
}

/** Returns a file's MIME type. PDFs need the right one, because the app also displays them from their object URLs. */
function typeOfName(name: string): string {
  return name.toLowerCase().endsWith('.pdf') ? 'application/pdf' : 'application/octet-stream';
}
