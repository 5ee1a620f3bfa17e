import { PermissionsAndroid, Platform } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';

const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
const ANDROID_10 = 29;

/** Copies a local PDF to the user's downloads. Returns false if the user refuses access. */
export async function addToDownloads(uri: string, name: string): Promise<boolean> {
  const { fs, MediaCollection } = ReactNativeBlobUtil;
  const path = decodeURIComponent(uri.replace(/^file:\/\//, ''));
  if (Number(Platform.Version) >= ANDROID_10) {
    await MediaCollection.copyToMediaStore(
      { name, parentFolder: '', mimeType: 'application/pdf' },
      'Download',
      path,
    );
    return true;
  }
  // Before Android 10, the app needs a permission. `copyToMediaStore` would save an empty file if the name contains a
  // space, and the content in another file.
  if ((await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE)) !== 'granted') return false;
  const folder = fs.dirs.LegacyDownloadDir;
  if (!(await fs.isDir(folder))) await fs.mkdir(folder); // the user may have deleted it
  await fs.cp(path, `${folder}/${name}`);
  return true;
}
