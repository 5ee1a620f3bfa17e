import { type PdfDocument } from '@/core/store/app';
import { viewedDocuments, type ViewedDocuments } from './pdfDocuments';

const brochure = 'https://files.example/brochure.pdf';

test.each<[PdfDocument | PdfDocument[] | undefined, ViewedDocuments]>([
  [undefined, { urls: [] }],
  [
    { type: 'base64', url: 'JVBERg==' },
    { content: 'JVBERg==', urls: [] },
  ],
  [
    { type: 'base64', url: 'data:application/pdf;base64,JVBERg==' },
    { content: 'JVBERg==', urls: [] },
  ],
  [{ url: brochure }, { urls: [brochure] }],
  [
    [
      { type: 'pdf', url: '' },
      { type: 'pdf', url: brochure },
    ],
    { urls: [brochure] },
  ],
])('given the file list %j, the PDF viewer shows the documents %j', (data, viewed) => {
  expect(viewedDocuments(data)).toEqual(viewed);
});
