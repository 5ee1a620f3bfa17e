import { readFileSync } from 'node:fs';
import path from 'node:path';

const picture = (name: string) => {
  const file = readFileSync(path.join(__dirname, '../pictures', name));
  return { type: 'image/png', bytes: new Uint8Array(file).buffer };
};

export const signatureFile = 'signature.png';
export const proofFiles = ['identity-card.png', 'driving-licence.png', 'vehicle-registration.png'];

/** Files by bucket and name: what customers have signed and shown so far. */
export const createUploads = () =>
  new Map([
    [`signatures/${signatureFile}`, picture(signatureFile)],
    ...proofFiles.map(name => [`id-proofs/${name}`, picture(name)] as const),
  ]);
