import { type PdfDocument } from '@/core/store/app';

export type ViewedDocuments = {
  /** The content of a single document, as Base64 text. */
  content?: string;
  /** The documents' URLs, if they have any. */
  urls: string[];
};

export function viewedDocuments(data: PdfDocument | PdfDocument[] | undefined): ViewedDocuments {
  if (data && !Array.isArray(data) && data.type === 'base64') {
    return { content: data.url.replace(/^data:application\/pdf;base64,/, ''), urls: [] };
  }
  const documents = Array.isArray(data) ? data : data ? [data] : [];
  return { urls: documents.map(({ url }) => url).filter(Boolean) };
}
