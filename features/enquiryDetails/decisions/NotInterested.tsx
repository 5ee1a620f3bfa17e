import { useState } from 'react';
import { useIsBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import { type EnquiryRecord } from '@/services/zep/enquiryRecord';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { ListsNotice } from '@/widgets/form/ListsNotice';
import { RemarksField } from '@/widgets/form/RemarksField';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { createNotInterestedForm } from './notInterestedForm';

type NotInterestedProps = { enquiryDetails: EnquiryRecord; onClose: () => void };

/** The dialog in which an executive gives up an enquiry and chooses the reason. */
export function NotInterested({ enquiryDetails, onClose }: NotInterestedProps) {
  const [form] = useState(() => createNotInterestedForm(enquiryDetails, onClose));
  const isBusy = useIsBusy();
  const field = { section: form.data, onChange: form.onNotIntrestedDataChange };
  return (
    <TitledDialog
      isForm
      back={{ label: t('defineTargets.actions.cancel'), onPress: onClose, testID: 'not-interested-cancel' }}
      onClose={onClose}
      onward={{
        label: t('common.actions.submitLowerCase'),
        isLoading: isBusy,
        onPress: () => void form.onSubmit(),
        testID: 'not-interested-submit',
      }}
      testID="not-interested-dialog"
      title={t('enquiryDetailsthreeDotButton.headings.notInterestedEnquiry')}
    >
      <ListsNotice of={form.lists} />
      <ChoiceField
        {...field}
        label={t('addFollowUps.placeholders.requestToLostReasons')}
        mandatory
        name="requestToLostReasonValue"
        options="requestToLostReasonList"
        testID="not-interested-reason"
      />
      <RemarksField {...field} testID="not-interested-remarks" />
    </TitledDialog>
  );
}
