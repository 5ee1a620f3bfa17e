import { router } from 'expo-router';
import { type PdfDocument, setPdfData } from '@/core/store/app';
import { store } from '@/core/store/store';

/** Opens the PDF viewer on top of the screen. If there are several documents, the viewer shows them one at a time. */
export function showPdf(documents: PdfDocument | PdfDocument[]) {
  store.dispatch(setPdfData(documents));
  router.push('/(protectedStack)/pdf-viewer');
}
