import { router } from 'expo-router';
import { type PdfDocument, setPdfData } from '@/core/store/app';
import { store } from '@/core/store/store';

/** Opens the PDF viewer on top of the screen. It shows several documents one at a time. */
export function showPdf(documents: PdfDocument | PdfDocument[]) {
  store.dispatch(setPdfData(documents));
  router.push('/(protectedStack)/pdf-viewer');
}
