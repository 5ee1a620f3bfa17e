import { safeFileName } from '@/core/device/fileNames';
import { escapeHtml, sendSystemMail } from '@/core/device/mail';
import { type EmailSendingType } from '@/core/people/shareChoices';
import { toast } from '@/core/screen/toast';
import { resetSendBrochureModal, type SendBrochureModalState } from '@/core/store/sendBrochureModal';
import { store } from '@/core/store/store';
import { getValueFrmMultiSelectList } from '@/core/values/selection';
import { t } from '@/i18n/i18n';
import { downloadFile } from '@/platform/files';
import { postSendBrochure } from '@/services/zep/documents';
import { submissionOfAny } from '@/widgets/form/submission';
import { showPdf } from '@/widgets/media/showPdf';
import { hasModel, validateSendBrochure } from './brochureRules';
import { fetchBrochures } from './brochures';

const choices = (): SendBrochureModalState => store.getState().sendBrochureModal;

const lacking = (names: string) => toast.error(`${names} ${t('common.actions.hasNotBrochure')}`);

/** Lets the back end send the brochures to the customer. Returns whether it did. */
async function sendMailThroughNoReply(enquiryId: string): Promise<boolean> {
  const { selectedModel, isShareViaEmailSelected, email, isShareViaPhoneSelected, phoneNumber } = choices();
  const result = await postSendBrochure({
    id: enquiryId,
    model: getValueFrmMultiSelectList(selectedModel, '_id'),
    ...(isShareViaEmailSelected && { email }),
    ...(isShareViaPhoneSelected && { phone: phoneNumber }),
  });
  toast[result.error ? 'error' : 'success'](result.message);
  return !result.error;
}

/** Opens an email in the user's own app, with the available brochures attached. Returns whether there were any. */
async function sendMailThroughSystemApplication(): Promise<boolean> {
  const { selectedModel, email } = choices();
  const brochures = await fetchBrochures(selectedModel?.selectedList ?? []);
  const missing = brochures.filter(({ url }) => !url);
  if (missing.length > 0) lacking(missing.map(({ name }) => name).join(', '));
  const found = brochures.flatMap(({ name, url }) => (url ? [{ name, url }] : []));
  if (found.length === 0) return false;

  const attachments = await Promise.all(
    found.map(({ name, url }) => downloadFile(url, safeFileName(`brochure-${name}.pdf`))),
  );
  const names = found.map(({ name }) => name).join(', ');
  await sendSystemMail({
    recipients: [email],
    subject: `${names} ${t('sendBrochure.mailContent.topic')}`,
    body: `<b>${t('sendBrochure.mailContent.body')} ${escapeHtml(names)}</b>`,
    isHtml: true,
    attachments,
  });
  return true;
}

/**
 * Creates the actions of the brochure dialog. The user's choices are kept in the store, because the dialog closes
 * during a preview.
 */
export function createBrochureSending(enquiryId: string, onSent: () => void, onPreviewClick: () => void) {
  const ways: Record<EmailSendingType, () => Promise<boolean>> = {
    NO_REPLY_EMAIL: () => sendMailThroughNoReply(enquiryId),
    SYSTEM_APPLICATION: sendMailThroughSystemApplication,
  };
  const once = submissionOfAny();

  return {
    onSendClick: () =>
      once(async () => {
        if (!validateSendBrochure(choices())) return;
        if (!(await ways[choices().emailSendingType]())) return;
        store.dispatch(resetSendBrochureModal());
        onSent();
      }),

    /** Previews the brochures, but only if every chosen model has one. */
    onPreviewDocument: () =>
      once(async () => {
        if (!hasModel(choices())) return;
        const brochures = await fetchBrochures(choices().selectedModel?.selectedList ?? []);
        const documents = brochures.flatMap(({ url }) => (url ? [{ url, type: 'pdf' as const }] : []));
        if (documents.length < brochures.length) {
          for (const { name, url } of brochures) if (!url) lacking(name);
          return;
        }
        onPreviewClick();
        showPdf(documents);
      }),
  };
}
