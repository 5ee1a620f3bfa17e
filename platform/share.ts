import { shareAsync } from 'expo-sharing';

/** Opens the system's share sheet for a local file. Only a browser needs the name, for its downloads. */
export function shareFile(uri: string, _name: string, mimeType?: string): Promise<void> {
  return shareAsync(uri, { mimeType });
}
