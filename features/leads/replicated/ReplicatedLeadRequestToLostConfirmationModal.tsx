import { usePart } from '@/core/screen/screenStore';
import { t } from '@/i18n/i18n';
import { ChoiceField } from '@/widgets/form/ChoiceField';
import { RemarksField } from '@/widgets/form/RemarksField';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { ResourceErrorNotice } from '@/widgets/resource/ResourceView';
import { Text } from '@/widgets/theme/Text';
import { type ReplicatedLeads } from './replicatedLeads';

/**
 * The dialog that asks for the reason why the ticked leads should be marked as lost. Closing the dialog clears its
 * fields. After a refused request, they keep their values for the next attempt.
 */
export function ReplicatedLeadRequestToLostConfirmationModal({
  replicated,
}: {
  replicated: ReplicatedLeads;
}) {
  const isVisible = usePart(replicated.data, state => state.isDialogVisible);
  if (!isVisible) return null;
  const field = { section: replicated.data, onChange: replicated.onChange };
  const close = () => replicated.onChange('CLOSE');
  return (
    <TitledDialog
      back={{ label: t('defineTargets.actions.cancel'), onPress: close, testID: 'replicated-leads-cancel' }}
      closeOnBackgroundClick
      onClose={close}
      onward={{
        label: t('defineTargets.actions.submit'),
        onPress: () => void replicated.handleSubmit(),
        testID: 'replicated-leads-submit',
      }}
      testID="replicated-leads-dialog"
      title={t('enquiryDetailsthreeDotButton.headings.requestToLost')}
    >
      <Text>{t('replicatedLeads.placeholders.confirmRequestToLost')}</Text>
      <ResourceErrorNotice of={replicated.lists} />
      <ChoiceField
        {...field}
        label={t('replicatedLeads.placeholders.reason')}
        name="selectedReason"
        options="reasonForRequestToLostList"
        testID="replicated-leads-reason"
      />
      <RemarksField
        {...field}
        label={t('replicatedLeads.placeholders.remarks')}
        testID="replicated-leads-remarks"
      />
    </TitledDialog>
  );
}
