import { type AxiosResponse, isAxiosError } from 'axios';
import { axiosInstance, waitingLimit } from '@/core/http/client';
import { logCloudWatchError } from '@/core/http/errorLog';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { documentDirectory, keepDownload, savePdfToPickedFolder } from '@/platform/files';
import { toDataUrl } from './dataUrl';
import { generateRandomFileName, safeFileName } from './fileNames';

/**
 * Returns the URL of the folder in which the app keeps its documents.
 * @public
 */
export const getFileDirectory = documentDirectory;

/** Saves a PDF, given as Base64 text, in a folder that the user picks, or in the downloads if they pick none. */
export async function downloadBase64File({
  fileName,
  file,
}: {
  fileName: string;
  file: string;
}): Promise<'saved' | 'refused' | 'failed'> {
  try {
    const isSaved = await savePdfToPickedFolder(safeFileName(fileName), file);
    return isSaved ? 'saved' : 'refused';
  } catch (error) {
    console.warn('Error saving the document:', error);
    return 'failed';
  }
}

/**
 * Saves a PDF like `downloadBase64File` and shows the result in a toast. There is no toast if the user has denied
 * access to the downloads, because they know that nothing was saved.
 */
export async function saveDocument(document: { fileName: string; file: string }): Promise<void> {
  const outcome = await downloadBase64File(document);
  if (outcome === 'saved') toast.success(t('createEnquiry.enquirySummary.actions.fileDownloaded'));
  if (outcome === 'failed') toast.error(t('common.errors.somethingWrong'));
}

/** Downloads a PDF. Throws if that fails, so that the caller can decide what to show. */
export async function downloadPDF(url: string): Promise<void> {
  try {
    await keepDownload(url, generateRandomFileName('Configuration'));
    toast.success(t('createEnquiry.enquirySummary.actions.fileDownloaded'));
  } catch (error) {
    console.warn('PDF download error:', error);
    throw error;
  }
}

/** Downloads a file as a data URL. Returns undefined if that fails. */
export async function urlToBase64(url: string): Promise<string | undefined> {
  try {
    // A cancelled request returns undefined.
    const answer: AxiosResponse<ArrayBuffer> | undefined = await axiosInstance.get(url, {
      responseType: 'arraybuffer',
      ...waitingLimit,
    });
    return answer && toDataUrl(answer.data, String(answer.headers['content-type'] ?? ''));
  } catch (error) {
    // Don't log the whole error: it contains the session's cookie and tokens.
    void logCloudWatchError('OTHER_API', {
      key: 'urlToBase64',
      message: error instanceof Error ? error.message : undefined,
      status: isAxiosError(error) ? error.response?.status : undefined,
    });
    return undefined;
  }
}
