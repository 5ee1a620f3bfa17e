import { safeFileName } from '@/core/device/fileNames';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { deleteFile, downloadFile, writeBase64File } from '@/platform/files';
import { shareFile } from '@/platform/share';

type Shared = { error: false; uri: string } | { error: true };

const mimeTypes: Partial<Record<string, string>> = {
  pdf: 'application/pdf',
  json: 'application/json',
  gz: 'application/gzip',
  csv: 'text/csv',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** Downloads a document from a URL of the back end, and opens the share sheet with it. */
export function downloadAndShareFromUrl(url: string, fileName = ''): Promise<Shared> {
  return share(fileName || lastSegment(url), 'download', name => downloadFile(url, name));
}

/** Like `downloadAndShareFromUrl`, but for a document that the back end sends as Base64 text. */
export function writeAndShareBase64File(base64: string, fileName: string): Promise<Shared> {
  return share(fileName, 'file', name => writeBase64File(name, base64));
}

async function share(
  wantedName: string,
  nameless: 'download' | 'file',
  store: (name: string) => Promise<string>,
): Promise<Shared> {
  try {
    const name = safeFileName(wantedName.replace(/\s/g, ''), `${nameless}_${Date.now()}`);
    const uri = await store(name);
    await shareFile(uri, name, mimeTypes[name.slice(name.lastIndexOf('.') + 1).toLowerCase()]);
    toast.success(t('createEnquiry.enquirySummary.actions.fileDownloaded'));
    return { error: false, uri };
  } catch (error) {
    console.error('Sharing a file failed:', error);
    toast.error(t('common.errors.somethingWrong'));
    return { error: true };
  }
}

function lastSegment(url: string): string {
  try {
    return new URL(url).pathname.split('/').pop() ?? '';
  } catch {
    return '';
  }
}

/**
 * Writes a PDF to a temporary file, which is needed only while the PDF is shown. Delete the file with `deleteTempFile`.
 */
export function writeBase64ToTempFile(base64: string): Promise<string> {
  return writeBase64File(`temp_pdf_${Date.now()}.pdf`, base64);
}

export async function deleteTempFile(uri: string): Promise<void> {
  try {
    await deleteFile(uri);
  } catch (error) {
    console.warn('A temporary file stays behind:', error);
  }
}
