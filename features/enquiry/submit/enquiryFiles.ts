import { type PickedFile } from '@/core/device/pickedFile';
import { type EnquiryFields } from '@/core/enquiry/enquiryFields';
import { type ImagesToUpload, type UploadedFiles } from '@/core/enquiry/enquiryPayloads';
import { toast } from '@/core/screen/toast';
import { isAskedAndRequired } from '@/core/settings/remoteSettings';
import {
  isConsentRuledOut,
  isDigitalSignatureEnabled,
  proofFaults,
} from '@/features/enquiry/consent/proofRules';
import { t, type TextKey } from '@/i18n/i18n';
import {
  uploadDigitalSignature,
  type UploadFailure,
  uploadIdProof,
  uploadImages,
  uploadTestDriveRouteImage,
} from '@/services/fileUploads';

/** By their addresses */
export type StoredFiles = Pick<
  EnquiryFields,
  | 'upload_signature_pictures'
  | 'digital_signature'
  | 'id_proof_1_url'
  | 'id_proof_2_url'
  | 'test_drive_route_map'
>;

const fileNames: Record<keyof StoredFiles, TextKey> = {
  upload_signature_pictures: 'createEnquiry.enquirySummary.files.picture',
  digital_signature: 'createEnquiry.enquirySummary.files.signature',
  id_proof_1_url: 'createEnquiry.enquirySummary.files.identityDocument',
  id_proof_2_url: 'createEnquiry.enquirySummary.files.identityDocument',
  test_drive_route_map: 'createEnquiry.enquirySummary.files.routeMap',
};

type OnFailure = (failure: UploadFailure) => void;

/** A file that couldn't be stored, by the field that lacks its address. */
export type MissingFile = { field: keyof StoredFiles; failure: UploadFailure };

const stored = (uri: string): PickedFile => ({ uri });

async function uploadPicture(picture: PickedFile, onFailure: OnFailure): Promise<string | null> {
  const [address = null] = (await uploadImages([picture], onFailure)) ?? [];
  return address;
}

/**
 * Puts an enquiry's files into the storage, all at once: one after the other, they would hold the user up for minutes on a
 * dead connection. Answers their addresses, as the enquiry's body names them, and which are missing, of which the user has
 * been told why. `uploaded` are those that an attempt before has put there; `onUploaded` gets them with each further one.
 */
export async function uploadEnquiryFiles(
  files: ImagesToUpload,
  uploaded: UploadedFiles = {},
  onUploaded: (uploaded: UploadedFiles) => void = () => {},
): Promise<{ fields: StoredFiles; missing: MissingFile[] }> {
  const missing: MissingFile[] = [];
  let present = uploaded;

  async function upload<File>(
    field: keyof StoredFiles,
    file: File,
    send: (file: File, onFailure: OnFailure) => Promise<string | null>,
    place: string = field,
  ): Promise<string | null> {
    const known = uploaded[place];
    if (known) return known;
    const address = await send(file, failure => missing.push({ field, failure }));
    if (address) onUploaded((present = { ...present, [place]: address }));
    return address;
  }

  const pictures = (files.uploadedImages ?? []).map((picture, at) =>
    upload('upload_signature_pictures', picture, uploadPicture, `upload_signature_pictures.${at}`),
  );
  const [signature, idProof1, idProof2, route, ...addresses] = await Promise.all([
    upload('digital_signature', files.digitalSignature, uploadDigitalSignature),
    upload('id_proof_1_url', files.idProof1, uploadIdProof),
    upload('id_proof_2_url', files.idProof2, uploadIdProof),
    upload('test_drive_route_map', files.testDriveRouteMap, uploadTestDriveRouteImage),
    ...pictures,
  ]);
  const picturesStored = addresses.filter(address => address !== null);
  return {
    missing,
    fields: {
      upload_signature_pictures: picturesStored.length > 0 ? picturesStored : null,
      digital_signature: signature,
      id_proof_1_url: idProof1,
      id_proof_2_url: idProof2,
      test_drive_route_map: route,
    },
  };
}

/** How often something waits for an answer about a file that it can do without: it must get out in the end. */
export const MOST_WAITS = 3;

/** A refusal is an answer, which the next attempt would get again. */
export const isWorthWaiting = (missing: MissingFile[], waits: number) =>
  waits < MOST_WAITS && missing.some(({ failure }) => failure === 'unanswered');

/** Says without which files an enquiry or a draft was saved. */
export function tellMissing(missing: MissingFile[], customer?: string) {
  if (missing.length === 0) return;
  const names = [...new Set(missing.map(({ field }) => t(fileNames[field])))].join(', ');
  toast.warning(`${t('createEnquiry.enquirySummary.info.savedWithout')}: ${names}`, {
    description: customer,
    duration: 8000,
  });
}

/**
 * Whether a failed upload took away what is required: what shows that the customer agreed, or the document for a test drive.
 * An enquiry without any was made when none was asked for, and doesn't wait for it.
 */
export function isProofLost(
  source: string | undefined,
  files: ImagesToUpload,
  { digital_signature, upload_signature_pictures, id_proof_1_url }: StoredFiles,
): boolean {
  const canSign = isDigitalSignatureEnabled(source);
  const missing = (proof: ImagesToUpload) => proofFaults(canSign, proof).filter(([isBroken]) => isBroken);
  const left = {
    digitalSignature: digital_signature,
    uploadedImages: upload_signature_pictures?.map(stored),
  };
  const isDocumentLost = !!files.idProof1 && !id_proof_1_url && isAskedAndRequired('TEST_DRIVE_DOCUMENT1');
  return isDocumentLost || (!isConsentRuledOut(source) && missing(left).length > missing(files).length);
}
