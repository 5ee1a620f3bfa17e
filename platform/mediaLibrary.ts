import { Album, Asset, requestPermissionsAsync } from 'expo-media-library';

/** Puts a local file where the user's other downloads are. False when the user refuses access. */
export async function addToDownloads(uri: string): Promise<boolean> {
  const { granted } = await requestPermissionsAsync();
  if (!granted) return false;
  const album = await Album.get('Download');
  if (album) await Asset.create(uri, album);
  else await Album.create('Download', [uri]);
  return true;
}
