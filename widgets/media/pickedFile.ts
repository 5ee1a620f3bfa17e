import { dayjs } from '@/core/dates/dates';
import { generateExtensionFromName } from '@/core/device/fileNames';
import { type PickedFile } from '@/core/device/pickedFile';
import { convertBytesToMB } from '@/core/values/numbers';
import { uuid } from '@/core/values/uuid';
import { type GalleryImage } from '@/platform/imagePicker';

/** JPEG quality of pictures, from 0 to 1. With this value, documents stay readable but upload fast. */
export const PICTURE_QUALITY = 0.5;

export function capturedFile({ uri, base64 }: { uri: string; base64: string }): PickedFile {
  return unnamedFile(uri, 'image/jpeg', base64);
}

export function galleryFile({ uri, base64, name, mimeType = 'image/jpeg' }: GalleryImage): PickedFile {
  return name ? pickedFile(uri, name, mimeType, base64) : unnamedFile(uri, mimeType, base64);
}

const unnamedFile = (uri: string, type: string, base64: string): PickedFile => ({
  ...pickedFile(uri, `${uuid()}.jpg`, type, base64),
  shownName: `IMG_${dayjs().format('YYYYMMDD_HHmmss')}.jpg`,
});

function pickedFile(uri: string, name: string, type: string, base64: string): PickedFile {
  return {
    uri,
    name,
    type,
    base64: base64 && `data:${type};base64,${base64}`,
    extension: generateExtensionFromName(name),
  };
}

/**
 * Separates the images that are small enough from those that are too large. With a `limit` (in megabytes), images of
 * unknown size are rejected as well.
 */
export function withinSizeLimit(images: GalleryImage[], limit: number | undefined) {
  const accepted = images.filter(
    ({ size }) => !limit || (size !== undefined && convertBytesToMB(size) <= limit),
  );
  return { accepted, rejectedCount: images.length - accepted.length };
}
