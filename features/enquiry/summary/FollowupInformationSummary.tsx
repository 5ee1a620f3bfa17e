import { getFormatedDate } from '@/core/dates/dates';
import { usePart } from '@/core/screen/screenStore';
import { textOf } from '@/core/values/selection';
import { useCreateEnquiry } from '@/features/enquiry/wizard/CreateEnquiryContext';
import { EnquiryStep } from '@/features/enquiry/wizard/enquiryProgress';
import { t } from '@/i18n/i18n';
import { SummaryRows, SummarySection } from './SummarySection';

export function FollowupInformationSummary() {
  const { followupInformation } = useCreateEnquiry();
  const followup = usePart(followupInformation, state => state);
  return (
    <SummarySection
      step={EnquiryStep.FOLLOWUP}
      title={t('createEnquiry.followUpInformation.headings.followUpInformation')}
    >
      <SummaryRows
        rows={[
          [
            t('createEnquiry.followUpInformation.placeholders.likelyPurchaseDate'),
            getFormatedDate(followup.likelyPurchaseDate, 'DATE'),
          ],
          [t('createEnquiry.followUpInformation.placeholders.status'), textOf(followup.leadStatusValue)],
          [t('addFollowUps.placeholders.currentMode'), textOf(followup.currentFollowupModeValue)],
          [t('addFollowUps.placeholders.currentStage'), textOf(followup.currentFollowupStageValue)],
          [
            t('createEnquiry.followUpInformation.placeholders.nextFollowUpMode'),
            textOf(followup.nextFollowupModeValue),
          ],
          [
            t('createEnquiry.followUpInformation.placeholders.nextFollowUpStage'),
            textOf(followup.nextFollowupStageValue),
          ],
          [
            t('createEnquiry.followUpInformation.placeholders.nextFollowUpDate'),
            getFormatedDate(followup.nextFollowUpDateAndTime, 'DATE_WITH_TIME'),
          ],
          [t('createEnquiry.followUpInformation.placeholders.assignTo'), textOf(followup.assignToValue)],
          [t('createEnquiry.followUpInformation.placeholders.Comment'), followup.comment],
        ]}
      />
    </SummarySection>
  );
}
