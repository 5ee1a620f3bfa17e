import { readFileSync } from 'node:fs';
import path from 'node:path';
import { type Quotation } from './quotations';
import { samplePdf } from './samplePdf';

const picture = (name: string) => {
  const file = readFileSync(path.join(__dirname, '../pictures', name));
  return { type: 'image/png', bytes: new Uint8Array(file).buffer };
};

export const routeFile = 'route.png';
export const signatureFile = 'signature.png';
export const proofFiles = ['identity-card.png', 'driving-licence.png', 'vehicle-registration.png'];

/** Files by bucket and name: what customers have signed, shown and got so far. */
export const createUploads = (quotations: Quotation[]) =>
  new Map([
    ...quotations.map(({ file_name }) => {
      const bytes = new Uint8Array(samplePdf('Quotation', [file_name])).buffer;
      return [`quotations/${file_name}`, { type: 'application/pdf', bytes }] as const;
    }),
    [`routes/${routeFile}`, picture(routeFile)],
    [`signatures/${signatureFile}`, picture(signatureFile)],
    ...proofFiles.map(name => [`id-proofs/${name}`, picture(name)] as const),
  ]);
