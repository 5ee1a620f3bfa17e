import { saveDocument } from '@/core/device/documents';
import { timeStamp } from '@/core/device/fileNames';
import { type EnquirySummaryRequest } from '@/core/enquiry/enquiryPayloads';
import { toast } from '@/core/screen/toast';
import { type EnquiryStepForms, filesOf } from '@/features/enquiry/wizard/enquiryStepForm';
import { t } from '@/i18n/i18n';
import { shareEnquirySummary } from '@/services/zep/documents';
import { showPdf } from '@/widgets/media/showPdf';
import { uploadEnquiryFiles } from './enquiryFiles';
import { generateCreateEnquiryPayload } from './enquiryPayload';

/**
 * Creates the request for the summary of an enquiry that doesn't exist yet. If `download_file` is 1, the response is
 * the document itself.
 */
export async function summaryRequest(
  forms: EnquiryStepForms,
  download_file: 0 | 1,
): Promise<EnquirySummaryRequest> {
  const enquiry = generateCreateEnquiryPayload(forms);
  const { fields } = await uploadEnquiryFiles(filesOf(forms));
  return { ...enquiry, ...fields, business_type: 'Sales', outlet_name: enquiry.outletId, download_file };
}

/** Saves the summary where the user chooses, or shows it above the wizard. */
export async function showSummary(forms: EnquiryStepForms, isDownload: boolean): Promise<void> {
  const request = await summaryRequest(forms, 1);
  const result = await shareEnquirySummary(request);
  if (result.error) return toast.error(result.message);
  if (typeof result.data !== 'string') return toast.error(t('common.errors.somethingWrong'));
  if (isDownload) {
    const fileName = `enquiry-summary-${request.first_name ?? ''}-${request.model ?? ''}-${timeStamp()}.pdf`;
    return saveDocument({ fileName, file: result.data });
  }
  showPdf({ url: result.data, type: 'base64' });
}
