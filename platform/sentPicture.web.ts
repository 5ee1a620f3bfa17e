import { type ImagePickerAsset } from 'expo-image-picker';

/** Returns the name, type and size of the original file, because a browser sends it unchanged. */
export const sentPicture = ({ fileName, mimeType, fileSize }: ImagePickerAsset) => ({
  name: fileName || undefined,
  mimeType,
  size: fileSize,
});
