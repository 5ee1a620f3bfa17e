import { Directory, File, Paths } from 'expo-file-system';
import { addToDownloads } from './downloads';

/** Documents lie in folders of their own: libraries keep their files beside them, the key-value store among them. */
const folderIn = (place: Directory) => new Directory(place, 'documents');

function documentFolder(): Directory {
  const folder = folderIn(Paths.document);
  folder.create({ idempotent: true });
  return folder;
}

/** The app's private folder of documents that stay; its address ends with "/". */
export function documentDirectory(): string {
  const { uri } = documentFolder();
  return uri.endsWith('/') ? uri : `${uri}/`;
}

/** Where cameras and pickers leave a copy of each picture and document, and React Native what it has shown. */
const copyFolders = ['Camera', 'ImagePicker', 'DocumentPicker', 'image_cache'];

/** All papers and pictures of customers, also the copies that libraries leave behind. */
export async function deleteDocuments(): Promise<void> {
  const folders = [
    folderIn(Paths.document),
    folderIn(Paths.cache),
    ...copyFolders.map(name => new Directory(Paths.cache, name)),
  ];
  // The PDF viewer keeps what it has shown beside them, also what it hasn't loaded to the end.
  const viewed = Paths.cache
    .list()
    .filter(entry => entry instanceof File && /\.pdf(\.tmp)?$/.test(entry.uri));
  for (const entry of [...folders, ...viewed]) if (entry.exists) entry.delete();
}

/** Writes the decoded bytes into the document folder, over an older file of that name. Answers the file's address. */
export async function writeBase64File(name: string, base64: string): Promise<string> {
  const file = new File(documentFolder(), storableName(name));
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  return file.uri;
}

/**
 * Downloads into the document folder, over an older file of that name, or into a new folder that the system may empty.
 * Answers the file's address; fails for any answer but a 2xx.
 */
export async function downloadFile(
  url: string,
  name: string,
  folder: 'document' | 'cache' = 'document',
): Promise<string> {
  const place = folder === 'cache' ? newCacheFolder() : documentFolder();
  const target = new File(place, storableName(name));
  const file = await File.downloadFileAsync(strictAddress(url), target, { idempotent: true });
  return file.uri;
}

// The library refuses blanks, brackets and the like, which the names and addresses of documents from outside hold.
const storableName = (name: string) => name.replace(/[[\]|]/g, '_');
const strictAddress = (url: string) => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%'); // escaped once

/** Files from different places may have one name: each gets a folder of its own. */
function newCacheFolder(): Directory {
  const folder = new Directory(folderIn(Paths.cache), `${Date.now()}-${Math.random().toString(36).slice(2)}`);
  folder.create({ intermediates: true });
  return folder;
}

/** Keeps a remote PDF in the document folder and, since only the app can look there, among the user's downloads. */
export async function keepDownload(url: string, name: string): Promise<void> {
  await addToDownloads(await downloadFile(url, name), name);
}

/** Size in bytes; none when the file is missing or can't be read. */
export async function fileSize(uri: string): Promise<number | undefined> {
  const info = new File(uri).info();
  return info.exists ? (info.size ?? undefined) : undefined;
}

/** A file that isn't there is no error. */
export async function deleteFile(uri: string): Promise<void> {
  const file = new File(uri);
  if (file.exists) file.delete();
}

const PDF = 'application/pdf';

/**
 * Asks the user for a folder and writes a PDF there. Android gives every folder but the one of the downloads: without a
 * folder, the PDF goes there. False when the user refuses that, too.
 */
export async function savePdfToPickedFolder(name: string, base64: string): Promise<boolean> {
  const folder = await pickFolder();
  if (!folder) return addToDownloads(await writeBase64File(name, base64), name);
  folder.createFile(name, PDF).write(base64, { encoding: 'base64' });
  return true;
}

async function pickFolder(): Promise<Directory | undefined> {
  try {
    return await Directory.pickDirectoryAsync();
  } catch {
    return undefined; // the picker reports a refusal as an error
  }
}
