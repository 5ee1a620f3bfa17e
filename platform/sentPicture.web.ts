import { type ImagePickerAsset } from 'expo-image-picker';

/** A browser sends the file as it is. */
export const sentPicture = ({ fileName, mimeType, fileSize }: ImagePickerAsset) => ({
  name: fileName || undefined,
  mimeType,
  size: fileSize,
});
