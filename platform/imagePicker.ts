import { launchImageLibraryAsync } from 'expo-image-picker';
import { sentPicture } from './sentPicture';

/**
 * An image from the gallery. `name`, `mimeType` and `size` describe the content of `base64`, which may be smaller than
 * the original file.
 */
export type GalleryImage = {
  uri: string;
  /** The content as Base64 text without a "data:" prefix */
  base64: string;
  name: string | undefined;
  mimeType: string | undefined;
  /** Size in bytes */
  size: number | undefined;
};

/** Lets the user pick up to `limit` images. Returns an empty list if they cancel. Quality ranges from 0 to 1. */
export async function pickImages(limit: number, quality: number): Promise<GalleryImage[]> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    quality,
    base64: true,
  });
  // Browsers ignore the limit.
  return (assets ?? []).slice(0, limit).map(asset => ({
    uri: asset.uri,
    base64: asset.base64 ?? '',
    ...sentPicture(asset),
  }));
}
