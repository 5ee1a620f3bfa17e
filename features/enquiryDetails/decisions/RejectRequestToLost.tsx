import { useState } from 'react';
import { usePart } from '@/core/screen/screenStore';
import { toast } from '@/core/screen/toast';
import { useIsBusy } from '@/core/screen/whileBusy';
import { Config } from '@/core/settings/config';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { DateField } from '@/widgets/form/DateField';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { RemarksField } from '@/widgets/form/RemarksField';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { createReassignForm } from './reassignForm';

type RejectRequestToLostProps = {
  enquiryDetails: EnquiryRecord;
  onClose: () => void;
};

/**
 * The dialog in which a manager keeps an enquiry open, by rejecting a request to mark it as lost or approving a request
 * to reopen it. If saving fails, the dialog stays open with its input, unless somebody else has already decided.
 */
export function RejectRequestToLost({ enquiryDetails, onClose }: RejectRequestToLostProps) {
  // The enquiry may get another status while the dialog is open, but the title has to fit the form.
  const [isReassigned] = useState(enquiryDetails.status === Config.REQ_LOST_ID);
  const [form] = useState(() =>
    createReassignForm(enquiryDetails, {
      onClose,
      onDone() {
        toast.success(
          t(
            isReassigned
              ? 'enquiryDetailsthreeDotButton.message.requestLostRejected'
              : 'enquiryDetailsthreeDotButton.message.enquiryHasReopen',
          ),
        );
      },
    }),
  );
  const isBusy = useIsBusy();
  const hasReason = usePart(form.data, state => state.requestToLostReasonValue !== null);

  const field = { section: form.data, onChange: form.onReassignEnquiryDataChange, mandatory: true };
  return (
    <TitledDialog
      isForm
      back={{ label: t('defineTargets.actions.cancel'), onPress: onClose, testID: 'reassign-lost-cancel' }}
      onClose={onClose}
      onward={{
        label: t('defineTargets.actions.submit'),
        isLoading: isBusy,
        onPress: () => void form.onSubmit(),
        testID: 'reassign-lost-submit',
      }}
      testID="reassign-lost-dialog"
      title={t(
        isReassigned
          ? 'enquiryDetailsthreeDotButton.headings.reassignRequestToLostLead'
          : 'createEnquiry.duplicateEnquiry.actions.reopenEnquiry',
      )}
    >
      <ListsNotice of={form.lists} />
      <ChoiceField
        {...field}
        label={t('enquiryDetailsthreeDotButton.headings.assignTo')}
        name="memberValue"
        options="memberList"
        testID="reassign-lost-member"
      />
      {hasReason && (
        <ChoiceField
          {...field}
          disabled
          label={t('addFollowUps.placeholders.requestToLostReasons')}
          name="requestToLostReasonValue"
          options="requestToLostReasonList"
          testID="reassign-lost-reason"
        />
      )}
      <DateField
        {...field}
        label={t('addFollowUps.placeholders.likelyPurchaseDate')}
        name="likelyPurchaseDate"
        onPress={form.onLikelyPurchaseClick}
        testID="reassign-lost-purchase-date"
      />
      <ChoiceField
        {...field}
        disabled
        label={t('addFollowUps.placeholders.currentStatus')}
        name="currentStatusValue"
        options="currentStatusList"
        testID="reassign-lost-status"
      />
      <ChoiceField
        {...field}
        label={t('addFollowUps.placeholders.currentMode')}
        name="currentFollowupModeValue"
        options="currentFollowupModeList"
        testID="reassign-lost-current-mode"
      />
      <ChoiceField
        {...field}
        label={t('addFollowUps.placeholders.currentStage')}
        name="currentFollowupStageValue"
        options="currentFollowupStageList"
        testID="reassign-lost-current-stage"
      />
      <ChoiceField
        {...field}
        label={t('addFollowUps.placeholders.nextFollowUpMode')}
        name="nextFollowupModeValue"
        options="nextFollowupModeList"
        testID="reassign-lost-next-mode"
      />
      <ChoiceField
        {...field}
        label={t('addFollowUps.placeholders.nextFollowUpStage')}
        name="nextFollowupStageValue"
        options="nextFollowupStageList"
        testID="reassign-lost-next-stage"
      />
      <DateField
        {...field}
        kind="DATE_WITH_TIME"
        label={t('addFollowUps.placeholders.nextFollowUpDateAndTime')}
        name="nextFollowUpDateAndTime"
        onPress={form.onNextFollowupDateTimeClick}
        testID="reassign-lost-next-date"
      />
      <RemarksField {...field} mandatory={false} testID="reassign-lost-remarks" />
    </TitledDialog>
  );
}
