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
export const agreementFile = 'agreement.pdf';
export const proofFiles = ['identity-card.png', 'driving-licence.png', 'vehicle-registration.png'];

const document = (title: string, file: string) => ({
  type: 'application/pdf',
  bytes: new Uint8Array(samplePdf(title, [file])).buffer,
});

/**
 * Creates the sample files of the file storage, such as quotations and signatures. The keys consist of bucket and file
 * name.
 */
export const createUploads = (quotations: Quotation[]) =>
  new Map([
    ...quotations.map(
      ({ file_name }) => [`quotations/${file_name}`, document('Quotation', file_name)] as const,
    ),
    [`agreements/${agreementFile}`, document('Agreement', agreementFile)],
    [`routes/${routeFile}`, picture(routeFile)],
    [`signatures/${signatureFile}`, picture(signatureFile)],
    ...proofFiles.map(name => [`id-proofs/${name}`, picture(name)] as const),
  ]);
