import { timeStamp } from '@/core/device/fileNames';
import { handleSendingSystemEmail } from '@/core/device/mail';
import { appendCloudFrontUrl } from '@/core/device/storedFiles';
import { type EnquirySummaryRequest } from '@/core/enquiry/enquiryPayloads';
import { type ShareChoices } from '@/core/people/shareChoices';
import { toast } from '@/core/screen/toast';
import { isOn } from '@/core/settings/remoteSettings';
import { type EnquiryStepForms } from '@/features/enquiry/wizard/enquiryStepForm';
import { t } from '@/i18n/i18n';
import { shareEnquirySummary } from '@/services/zep/documents';
import { previewAndDownloadEnquiry } from '@/services/zep/summaryFile';
import { passes } from '@/widgets/form/passes';
import { shareFaults } from '@/widgets/share/shareFaults';
import { summaryRequest } from './enquirySummary';

export const canShareByPhone = () => isOn('SMS_MODULE') && isOn('ENQUIRY_SUMMARY_SMS_MODULE');

async function requestFor(forms: EnquiryStepForms, choices: ShareChoices): Promise<EnquirySummaryRequest> {
  const isByServer = choices.emailSendingType === 'NO_REPLY_EMAIL';
  const request = await summaryRequest(forms, isByServer ? 0 : 1);
  return {
    ...request,
    digital_signature: appendCloudFrontUrl(request.digital_signature, 'DIGITAL_SIGNATURE') ?? null,
    ...(choices.isShareViaEmailSelected && {
      Email: choices.email.trim(),
      ...(isByServer && { sendThroughEmail: 1 }),
    }),
    ...(choices.isShareViaPhoneSelected && { Phone: choices.phoneNumber, sendThroughSms: 1 }),
  };
}

/** Sends the customer the summary of an enquiry that doesn't exist yet. Returns whether the server has sent it. */
export async function sendSummary(forms: EnquiryStepForms, choices: ShareChoices): Promise<boolean> {
  if (!passes(shareFaults(choices, canShareByPhone()))) return false;
  const request = await requestFor(forms, choices);
  if (choices.emailSendingType === 'SYSTEM_APPLICATION') {
    await mailSummary(request);
    return false;
  }
  const result = await shareEnquirySummary(request);
  if (result.error) toast.error(result.message);
  return !result.error;
}

/** Opens an email with the summary in the device's own mail app. */
async function mailSummary(request: EnquirySummaryRequest) {
  const { first_name = '', model = '', Email = '' } = request;
  const document = await previewAndDownloadEnquiry(
    request,
    `${first_name}${model}${timeStamp()}.pdf`,
    true,
    true,
  );
  if (document?.data && !document.error) return handleSendingSystemEmail(Email, document.data, model);
  toast.error(document?.error ? document.message : t('common.errors.somethingWrong'));
}
