import { getDocumentAsync } from 'expo-document-picker';

export type PickedDocument = {
  /** A copy that stays readable while the app runs. */
  uri: string;
  name: string;
  mimeType: string | undefined;
  /** In bytes. */
  size: number | undefined;
};

/** Lets the user pick documents of the given MIME types; none when the user cancels. */
export async function pickDocuments(mimeTypes: string[], multiple = false): Promise<PickedDocument[]> {
  const { assets } = await getDocumentAsync({ type: mimeTypes, multiple, base64: false });
  return (assets ?? []).map(({ uri, name, mimeType, size }) => ({ uri, name, mimeType, size }));
}
