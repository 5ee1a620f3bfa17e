import { PermissionsAndroid, Platform } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';

const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
const FIRST_WITHOUT_PERMISSION = 29;

/** Tells whether the app may add files to the user's downloads. Since Android 10, it needs no permission for this. */
async function isAllowed(): Promise<boolean> {
  if (Number(Platform.Version) >= FIRST_WITHOUT_PERMISSION) return true;
  return (await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE)) === 'granted';
}

/** Copies a local PDF to the user's downloads. Returns false if the user refuses access. */
export async function addToDownloads(uri: string, name: string): Promise<boolean> {
  if (!(await isAllowed())) return false;
  await ReactNativeBlobUtil.MediaCollection.copyToMediaStore(
    { name, parentFolder: '', mimeType: 'application/pdf' },
    'Download',
    decodeURIComponent(uri.replace(/^file:\/\//, '')),
  );
  return true;
}
