import { getEmailReminderDate } from '@/core/dates/dates';
import { type CreateEnquiryPayload, type EditEnquiryPayload } from '@/core/enquiry/enquiryPayloads';
import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { type EnquirySections } from '@/features/enquiry/wizard/enquirySections';
import { type StoredFiles } from './enquiryFiles';
import { fieldsOf, filesOf, type FilledStep, filledSteps } from './enquiryPayload';
import { overRecord } from './overRecord';

type Fields = Partial<CreateEnquiryPayload>;
type ChangedFields = Omit<EditEnquiryPayload, 'id'>;

/** Where the files lie that were stored before */
function storedFiles(sections: EnquirySections): StoredFiles {
  const { digitalSignature, uploadedImages, idProof1, idProof2, testDriveRouteMap } = filesOf(sections);
  return {
    digital_signature: digitalSignature,
    upload_signature_pictures: uploadedImages?.length ? uploadedImages.map(({ uri }) => uri) : null,
    id_proof_1_url: idProof1?.uri,
    id_proof_2_url: idProof2?.uri,
    test_drive_route_map: testDriveRouteMap,
  };
}

/** A draft also keeps the quotation that would go out with the enquiry. */
function quotationFields({ followupInformation }: EnquirySections): Fields {
  if (!isFeatureEnabledGrowthBook('ENQUIRY_SEND_QUOTATION')) return {};
  const { quotationDetails, isQuotationToBeSent } = followupInformation.read();
  return { quotationDetails: quotationDetails ?? undefined, isQuotationToBeSent };
}

const draftFieldsOf = (sections: EnquirySections, steps: FilledStep[], files: StoredFiles): Fields => ({
  ...fieldsOf(sections, steps),
  ...(steps.includes(EnquiryStep.FOLLOWUP) && quotationFields(sections)),
  ...files,
});

/** What a record says of itself */
const ownNames = ['_id', 'lead_id', 'potential_enquiry_id', 'submitted_on'];

/** The record from which the wizard was opened, as it goes back: with what was changed since, and nothing else. */
export function createStoredEnquiry(sections: EnquirySections) {
  /** What the steps held once it had filled them */
  let opened: Fields = {};

  return {
    onPrefilled(step: FilledStep) {
      const isEdit = sections.mode === 'EDIT';
      const held = isEdit
        ? fieldsOf(sections, [step])
        : draftFieldsOf(sections, [step], storedFiles(sections));
      opened = { ...opened, ...held };
    },

    /** Over the enquiry as it is stored by now: somebody else may have changed it. */
    editedFields: (present: object): ChangedFields =>
      overRecord(present, opened, fieldsOf(sections, [EnquiryStep.PERSONAL, EnquiryStep.VEHICLE])),

    /** What still waits for its prefill goes out as it is stored. */
    draftFields(files: StoredFiles): ChangedFields {
      const { awaitingPrefill, savedEnquiryDetails, potentialLead } = sections.progress.read();
      const stored = {
        ...(savedEnquiryDetails ?? potentialLead),
        email_reminder_date: getEmailReminderDate(savedEnquiryDetails?.email_reminder_date),
      };
      const steps = filledSteps.filter(step => !awaitingPrefill.includes(step));
      const kept = Object.entries(stored).filter(([name]) => !ownNames.includes(name));
      return {
        ...Object.fromEntries(kept),
        ...overRecord(stored, opened, draftFieldsOf(sections, steps, files)),
      };
    },
  };
}
