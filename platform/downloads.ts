import { PermissionsAndroid, Platform } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';

const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
const FIRST_WITHOUT_PERMISSION = 29;

/** Since Android 10 an app may add to the user's downloads without asking. */
async function isAllowed(): Promise<boolean> {
  if (Number(Platform.Version) >= FIRST_WITHOUT_PERMISSION) return true;
  return (await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE)) === 'granted';
}

/** Copies a local PDF to where the user's other downloads are. False when the user refuses access. */
export async function addToDownloads(uri: string, name: string): Promise<boolean> {
  if (!(await isAllowed())) return false;
  await ReactNativeBlobUtil.MediaCollection.copyToMediaStore(
    { name, parentFolder: '', mimeType: 'application/pdf' },
    'Download',
    decodeURIComponent(uri.replace(/^file:\/\//, '')),
  );
  return true;
}
