import { useState } from 'react';
import { noShareChoices } from '@/core/people/shareChoices';
import { toast } from '@/core/screen/toast';
import { t } from '@/i18n/i18n';
import { getZepSuccessMessage } from '@/services/serviceResult';
import { sendProformaInvoice } from '@/services/zep/documents';
import { passes } from '@/widgets/form/passes';
import { submissionOfAny } from '@/widgets/form/submission';
import { showPdf } from '@/widgets/media/showPdf';
import { ShareDialog } from '@/widgets/share/ShareDialog';
import { ShareViaRows } from '@/widgets/share/ShareViaRows';

type SendProformaModalProps = {
  /** The id of the pre-booking or booking, not of its enquiry */
  enquiryId: string;
  /** The customer's email address. It is shown but not sent, because the back end already has it. */
  email?: string;
  onClose: () => void;
};

/** The dialog that sends a customer the proforma invoice, or previews it. Render it only while it is open. */
export const SendProformaModal = (props: SendProformaModalProps) => (
  <ProformaDialog key={props.email} {...props} />
);

function ProformaDialog({ enquiryId: id, email = '', onClose }: SendProformaModalProps) {
  const [isShareViaEmailSelected, setIsShareViaEmailSelected] = useState(email !== '');
  const [once] = useState(submissionOfAny);

  async function handleOnPreviewDocument() {
    const result = await sendProformaInvoice({ id, download_file: 1 });
    if (result.error) return toast.error(result.message);
    if (typeof result.data !== 'string') return toast.error(t('common.errors.somethingWrong'));
    onClose();
    showPdf({ url: result.data, type: 'base64' });
  }

  async function handleSendProforma() {
    const isReady = passes([
      [!email, 'proformaInvoice.errors.emailEmpty', 'email'],
      [!isShareViaEmailSelected, 'proformaInvoice.errors.emailChecked', 'email'],
    ]);
    if (!isReady) return;
    const result = await sendProformaInvoice({ id });
    if (result.error) return toast.error(result.message);
    toast.success(getZepSuccessMessage(result.response ?? undefined));
    onClose();
  }

  return (
    <ShareDialog
      idPrefix="send-proforma-modal"
      onClose={onClose}
      onSend={() => void once(handleSendProforma)}
      testID="send-proforma-modal"
      title={t('proformaInvoice.headings.sendProforma')}
    >
      <ShareViaRows
        choices={{ ...noShareChoices, email, isShareViaEmailSelected }}
        idPrefix="send-proforma-modal"
        isEmailReadOnly
        onChange={change => setIsShareViaEmailSelected(change.isShareViaEmailSelected === true)}
        onPreview={() => void once(handleOnPreviewDocument)}
      />
    </ShareDialog>
  );
}
