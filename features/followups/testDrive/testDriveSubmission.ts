import { dayOf } from '@/core/dates/dates';
import { toast } from '@/core/screen/toast';
import { isRequired } from '@/core/settings/remoteSettings';
import { idOf, textOf } from '@/core/values/selection';
import { contactFields } from '@/features/followups/enquiry/followupPayload';
import { type AddFollowupData } from '@/features/followups/enquiry/followupState';
import { type FollowupRoute } from '@/features/followups/followupRoute';
import { createFollowupPost } from '@/features/followups/postFollowup';
import {
  uploadDigitalSignature,
  uploadIdProof,
  uploadingOnce,
  uploadTestDriveRouteImage,
} from '@/services/fileUploads';
import { type FollowupPayload } from '@/services/zep/followupPayloads';
import { submission } from '@/widgets/form/submission';
import { drivenVehicleFields } from './drivePayload';
import { type TestDriveDetails } from './testDriveState';

type TestDriveResult = { testDriveDetails: TestDriveDetails; addFollowupData: AddFollowupData };

/** Where the files of the test drive were uploaded to. Null for a file that is missing or couldn't be uploaded */
type StoredFiles = Required<
  Pick<FollowupPayload, 'digital_signature' | 'id_proof_1_url' | 'id_proof_2_url' | 'test_drive_root_image'>
>;

function createFileUpload() {
  const uploadSignature = uploadingOnce(uploadDigitalSignature);
  const uploadFirstProof = uploadingOnce(uploadIdProof);
  const uploadSecondProof = uploadingOnce(uploadIdProof);
  const uploadRoute = uploadingOnce(uploadTestDriveRouteImage);

  /**
   * Uploads the files one after another, because the connection may be weak. Returns undefined if a required file
   * couldn't be uploaded. The test drive mustn't be sent then.
   */
  return async (drive: TestDriveDetails): Promise<StoredFiles | undefined> => {
    const { digitalSignatureURL, idProof1Document, idProof2Document, testDriveRouteMap } = drive;
    const signature = await uploadSignature(digitalSignatureURL);
    if (digitalSignatureURL && !signature && isRequired('TEST_DRIVE_DIGITAL_SIGNATURE')) return undefined;
    const firstProof = await uploadFirstProof(idProof1Document);
    if (idProof1Document && !firstProof && isRequired('TEST_DRIVE_DOCUMENT1')) return undefined;
    return {
      digital_signature: signature,
      id_proof_1_url: firstProof,
      id_proof_2_url: await uploadSecondProof(idProof2Document),
      test_drive_root_image: await uploadRoute(testDriveRouteMap),
    };
  };
}

const generatePayloadForTestDrive = (
  { testDriveDetails: drive, addFollowupData }: TestDriveResult,
  files: StoredFiles,
): Omit<FollowupPayload, 'idempotency_key' | 'id'> => ({
  ...contactFields(addFollowupData),
  ...drivenVehicleFields(drive, ' '),
  ...files,
  // Convert to numbers, because values that the user has typed are texts.
  test_drive_distance: Number(drive.distance) || 0,
  test_drive_duration: Number(drive.duration) || 0,
  test_drive_date: dayOf(drive.testDriveDate),
  id_proof_1_name: textOf(drive.idProofType1Value),
  id_proof_1_id: idOf(drive.idProofType1Value) ?? '',
  id_proof_1_value: drive.idProofType1Number,
  id_proof_2_name: textOf(drive.idProofType2Value),
  id_proof_2_id: idOf(drive.idProofType2Value) ?? '',
  id_proof_2_value: drive.idProofType2Number,
});

/** Creates the function that sends a test drive as a follow-up of its lead. */
export function createTestDriveSubmission({ id, enquiry_id }: FollowupRoute, leave: () => void) {
  const uploadFiles = createFileUpload();
  const postFollowup = createFollowupPost();
  return submission(async (result: TestDriveResult) => {
    const files = await uploadFiles(result.testDriveDetails);
    if (!files) return;
    const followup = generatePayloadForTestDrive(result, files);
    const answer = await postFollowup({ ...followup, id, enquiry_id: enquiry_id || undefined });
    if (answer.error) return;
    toast.success(answer.message);
    leave();
  });
}
