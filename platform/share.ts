import { shareAsync } from 'expo-sharing';

/** Opens the system's share sheet for a local file. The name is the one a browser's downloads show. */
export function shareFile(uri: string, _name: string, mimeType?: string): Promise<void> {
  return shareAsync(uri, { mimeType });
}
