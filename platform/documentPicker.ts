import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';

export type PickedDocument = {
  uri: string;
  name: string;
  mimeType: string | undefined;
  /** The content as Base64 text without a "data:" prefix */
  base64: string;
};

/**
 * Lets the user pick a document of the given MIME type. Returns undefined if they cancel. The app gets its own copy of
 * the document.
 */
export async function pickOneDocument(type: string): Promise<PickedDocument | undefined> {
  const { assets } = await getDocumentAsync({ type });
  const [asset] = assets ?? [];
  if (!asset) return undefined;
  const { uri, name, mimeType } = asset;
  return { uri, name, mimeType, base64: await new File(uri).base64() };
}
