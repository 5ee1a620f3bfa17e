import { launchImageLibraryAsync } from 'expo-image-picker';
import { sentPicture } from './sentPicture';

/** Name, type and size are those of the content, which may differ from the picked file's. */
export type GalleryImage = {
  uri: string;
  /** Without a "data:" prefix. */
  base64: string;
  name: string | undefined;
  mimeType: string | undefined;
  /** In bytes. */
  size: number | undefined;
};

/**
 * Lets the user pick images, at most `limit` of them; none when the user cancels.
 * Quality runs from 0 to 1.
 */
export async function pickImages(limit: number, quality: number): Promise<GalleryImage[]> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    quality,
    base64: true,
  });
  // Browsers know no limit.
  return (assets ?? []).slice(0, limit).map(asset => ({
    uri: asset.uri,
    base64: asset.base64 ?? '',
    ...sentPicture(asset),
  }));
}
