import { type ImagePickerAsset } from 'expo-image-picker';

/**
 * Returns the name, type and size of a picked picture as it is sent. The picker reports those of the original file, but
 * the app sends `base64`, which is a smaller JPEG.
 */
export function sentPicture({ fileName, base64 }: ImagePickerAsset) {
  const content = base64 ?? '';
  const padding = content.slice(-2).split('=').length - 1;
  return {
    name: fileName ? `${fileName.replace(/\.[^.]*$/, '')}.jpg` : undefined,
    mimeType: 'image/jpeg',
    size: (content.length * 3) / 4 - padding,
  };
}
