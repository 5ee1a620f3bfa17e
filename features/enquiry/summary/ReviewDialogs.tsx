import { useEffect } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { store } from '@/core/store/store';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { t } from '@/i18n/i18n';
import { isTyping } from '@/platform/typing';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';

/** Asks the user to check the summary before sending it. */
export function EnquirySummaryReviewModal() {
  const { modalStateInformation } = useCreateEnquiry();
  return (
    <TitledDialog
      onward={{
        label: t('common.actions.continue'),
        onPress: () => modalStateInformation.change({ type: 'CLOSE' }),
        testID: 'enquiry-summary-review-continue-button',
      }}
      testID="enquiry-summary-review-modal"
      title={t('createEnquiry.enquirySummary.headings.almostDone')}
    >
      <Text>{t('createEnquiry.enquirySummary.placeholders.reviewEnquiryDetails')}</Text>
      <Text>{t('createEnquiry.enquirySummary.placeholders.enquiryDetailsAreEditable')}</Text>
    </TitledDialog>
  );
}

const REMINDER_DELAY_MS = 10_000;
const INTERRUPTION_CHECK_MS = 1000;

/**
 * Reminds the user to review the summary, some time after the customer has confirmed an email address or phone number.
 * The reminder waits while somebody signs, chooses a picture or types. Opening the summary cancels it.
 */
export function useReviewReminder() {
  const { modalStateInformation } = useCreateEnquiry();
  const verifiedAt = usePart(modalStateInformation, state => state.verifiedAt);
  useEffect(() => {
    if (!verifiedAt) return undefined;
    const remind = () => {
      const isInterrupting = store.getState().modal.otherModalVisible || isTyping();
      if (isInterrupting || modalStateInformation.read().dialog) {
        timer = setTimeout(remind, INTERRUPTION_CHECK_MS);
      } else {
        modalStateInformation.change({ type: 'OPEN', value: 'REVIEW_REMINDER' });
      }
    };
    let timer = setTimeout(remind, REMINDER_DELAY_MS);
    return () => clearTimeout(timer);
  }, [modalStateInformation, verifiedAt]);
}

export function DelayedReviewClickModal() {
  const { modalStateInformation } = useCreateEnquiry();
  const close = () => modalStateInformation.change({ type: 'CLOSE' });
  return (
    <TitledDialog
      onClose={close}
      onward={{ label: t('common.actions.okay'), onPress: close, testID: 'delayed-review-okay-button' }}
      testID="delayed-review-click-modal"
      title={t('createEnquiry.enquirySummary.headings.almostDone')}
    >
      <Text>{t('createEnquiry.enquirySummary.headings.previewPopup')}</Text>
    </TitledDialog>
  );
}
