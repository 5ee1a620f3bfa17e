import { type PdfDocument } from '@/core/store/app';
import { viewedDocuments, type ViewedDocuments } from './pdfDocuments';

const brochure = 'https://files.example/brochure.pdf';

test.each<[PdfDocument | PdfDocument[] | undefined, ViewedDocuments]>([
  [undefined, { addresses: [] }],
  [
    { type: 'base64', url: 'JVBERg==' },
    { content: 'JVBERg==', addresses: [] },
  ],
  [
    { type: 'base64', url: 'data:application/pdf;base64,JVBERg==' },
    { content: 'JVBERg==', addresses: [] },
  ],
  [{ url: brochure }, { addresses: [brochure] }],
  [
    [
      { type: 'pdf', url: '' },
      { type: 'pdf', url: brochure },
    ],
    { addresses: [brochure] },
  ],
])('given the file list %j, the PDF viewer shows the documents %j', (data, viewed) => {
  expect(viewedDocuments(data)).toEqual(viewed);
});
