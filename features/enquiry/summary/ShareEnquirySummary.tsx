import { useState } from 'react';
import { type ShareChoices } from '@/core/people/shareChoices';
import { toast } from '@/core/screen/toast';
import { mobileNumberRestriction } from '@/core/values/phones';
import { canShareByPhone, sendSummary } from '@/features/enquiry/submit/shareSummary';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { submission } from '@/widgets/form/submission';
import { ShareDialog } from '@/widgets/share/ShareDialog';
import { ShareViaRows } from '@/widgets/share/ShareViaRows';

type ShareEnquirySummaryProps = {
  choices: ShareChoices;
  onChange: (change: Partial<ShareChoices>) => void;
  onClose: () => void;
};

const idPrefix = 'share-enquiry-summary';
/** How long the dialog takes to close */
const CLOSING_MS = 200;

/** Sends the customer the summary of an enquiry before it is submitted, or previews it. */
export function ShareEnquirySummary({ choices, onChange, onClose }: ShareEnquirySummaryProps) {
  const wizard = useCreateEnquiry();
  const [onSendClick] = useState(() =>
    submission(async (chosen: ShareChoices, close: () => void) => {
      if (!(await sendSummary(wizard.forms, chosen))) return;
      close();
      const text = t('createEnquiry.enquirySummary.actions.enquirySharedSuccess');
      setTimeout(() => toast.success(text), CLOSING_MS);
    }),
  );
  const preview = () => {
    void wizard.onDownloadOrPreviewPress(false);
    onClose();
  };
  return (
    <ShareDialog
      idPrefix={idPrefix}
      onClose={onClose}
      onSend={() => void onSendClick(choices, onClose)}
      testID={`${idPrefix}-dialog`}
      title={t('createEnquiry.enquirySummary.headings.shareEnquirySumamry')}
    >
      <ShareViaRows
        choices={choices}
        idPrefix={idPrefix}
        offersPhone={canShareByPhone()}
        offersSendingType
        onChange={change => {
          const { phoneNumber } = change;
          onChange(phoneNumber ? { phoneNumber: mobileNumberRestriction(phoneNumber) } : change);
        }}
        onPreview={preview}
      />
    </ShareDialog>
  );
}
