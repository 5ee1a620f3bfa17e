import { t } from '@/i18n/i18n';
import { DialogButtons } from '@/widgets/modals/DialogButtons';

export const ChoiceButtons = ({ onCancel, onDone }: { onCancel: () => void; onDone: () => void }) => (
  <DialogButtons
    back={{ label: t('common.actions.cancel'), onPress: onCancel, testID: 'dropdown-cancel-button' }}
    onward={{ label: t('common.actions.done2'), onPress: onDone, testID: 'dropdown-done-button' }}
  />
);
