import { router } from 'expo-router';
import { type PdfDocument, setPdfData } from '@/core/store/app';
import { store } from '@/core/store/store';

/** Opens the viewer on top of the screen. Several documents are leafed through. */
export function showPdf(documents: PdfDocument | PdfDocument[]) {
  store.dispatch(setPdfData(documents));
  router.push('/(protectedStack)/pdf-viewer');
}
