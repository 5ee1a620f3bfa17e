import { type ImagePickerAsset } from 'expo-image-picker';

/** The picker names the original's size and type, but its Base64 text, which is what goes out, is a smaller JPEG. */
export function sentPicture({ fileName, base64 }: ImagePickerAsset) {
  const content = base64 ?? '';
  const padding = content.slice(-2).split('=').length - 1;
  return {
    name: fileName ? `${fileName.replace(/\.[^.]*$/, '')}.jpg` : undefined,
    mimeType: 'image/jpeg',
    size: (content.length * 3) / 4 - padding,
  };
}
