import { useState } from 'react';
import { useIsBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import { submissionOfAny } from '@/widgets/form/submission';
import { Input } from '@/widgets/inputs/Input';
import { fieldStyles } from '@/widgets/inputs/inputStyles';
import { TitledDialog } from '@/widgets/modals/TitledDialog';

type CancelEventsDialogProps = {
  onClose: () => void;
  /** Called with the reason that the user has typed. The dialog stays open until the parent component removes it. */
  onSubmit: (remark: string) => Promise<unknown>;
};

/** Asks the user why the ticked events are cancelled. */
export function CancelEventsDialog({ onClose, onSubmit }: CancelEventsDialogProps) {
  const [remark, setRemark] = useState('');
  const isBusy = useIsBusy();
  const [submit] = useState(submissionOfAny);
  return (
    <TitledDialog
      back={{ label: t('event.actions.cancel'), onPress: onClose, testID: 'cancel-events-back-button' }}
      closeOnBackgroundClick
      onClose={onClose}
      onward={{
        label: t('event.actions.submit'),
        isLoading: isBusy,
        onPress: () => void submit(() => onSubmit(remark)),
        testID: 'cancel-events-submit-button',
      }}
      testID="cancel-events"
      title={t('event.headings.remarks')}
    >
      <Input
        label={t('event.headings.labelCancellationremark')}
        mandatory
        multiline
        onChangeText={setRemark}
        style={fieldStyles.lines}
        testID="cancel-events-remark"
        value={remark}
      />
    </TitledDialog>
  );
}
