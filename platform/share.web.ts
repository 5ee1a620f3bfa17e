import { offerDownload } from './files.web';

/** Few browsers share files; all can download them. */
export async function shareFile(uri: string, name: string, _mimeType?: string): Promise<void> {
  offerDownload(uri, name);
}
