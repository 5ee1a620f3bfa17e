import { type PickedFile } from '@/core/device/pickedFile';
import { type EnquiryFields } from '@/core/enquiry/enquiryFields';
import { type ImagesToUpload } from '@/core/enquiry/enquiryPayloads';
import { proofFaults } from '@/features/enquiry/consent/proofRules';
import {
  uploadDigitalSignature,
  type UploadFailure,
  uploadIdProof,
  uploadImages,
  uploadTestDriveRouteImage,
} from '@/services/fileUploads';

type StoredFiles = Pick<
  EnquiryFields,
  | 'upload_signature_pictures'
  | 'digital_signature'
  | 'id_proof_1_url'
  | 'id_proof_2_url'
  | 'test_drive_route_map'
>;

const stored = (uri: string): PickedFile => ({ uri });

/**
 * Puts an enquiry's files into the storage, all at once: one after the other, they would hold the user up for minutes on a
 * dead connection. Answers their addresses, as the enquiry's body names them, and what went wrong, which the user has been
 * told. `onStored` gets the files whenever another one lies there, and needn't be uploaded again.
 */
export async function uploadEnquiryFiles(
  files: ImagesToUpload,
  onStored: (files: ImagesToUpload) => void = () => {},
): Promise<{ fields: StoredFiles; failures: UploadFailure[] }> {
  const failures: UploadFailure[] = [];
  let present = files;

  async function upload<File, Address>(
    file: File,
    send: (file: File, onFailure: (failure: UploadFailure) => void) => Promise<Address | null>,
    replacement: (address: Address) => ImagesToUpload,
  ): Promise<Address | null> {
    const address = await send(file, failure => failures.push(failure));
    if (address) onStored((present = { ...present, ...replacement(address) }));
    return address;
  }

  const pictures = (files.uploadedImages ?? []).map(picture =>
    upload([picture], uploadImages, ([address = '']) => ({
      uploadedImages: present.uploadedImages?.map(each => (each === picture ? stored(address) : each)),
    })),
  );
  const [signature, idProof1, idProof2, route, ...addresses] = await Promise.all([
    upload(files.digitalSignature, uploadDigitalSignature, digitalSignature => ({ digitalSignature })),
    upload(files.idProof1, uploadIdProof, address => ({ idProof1: stored(address) })),
    upload(files.idProof2, uploadIdProof, address => ({ idProof2: stored(address) })),
    upload(files.testDriveRouteMap, uploadTestDriveRouteImage, testDriveRouteMap => ({ testDriveRouteMap })),
    ...pictures,
  ]);
  const picturesStored = addresses.flatMap(each => each ?? []);
  return {
    failures,
    fields: {
      upload_signature_pictures: picturesStored.length > 0 ? picturesStored : null,
      digital_signature: signature,
      id_proof_1_url: idProof1,
      id_proof_2_url: idProof2,
      test_drive_route_map: route,
    },
  };
}

/**
 * Whether a failed upload took away what must show that the customer agreed. An enquiry without any was made when none was
 * asked for, and doesn't wait for it.
 */
export function isProofLost(
  source: string | undefined,
  files: ImagesToUpload,
  { digital_signature, upload_signature_pictures }: StoredFiles,
): boolean {
  const missing = (proof: ImagesToUpload) => proofFaults(source, proof).filter(([isBroken]) => isBroken);
  const left = {
    digitalSignature: digital_signature,
    uploadedImages: upload_signature_pictures?.map(stored),
  };
  return missing(left).length > missing(files).length;
}
