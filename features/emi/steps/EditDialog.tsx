import { useState } from 'react';
import { withoutLeadingZeros } from '@/features/emi/loanTexts';
import { t } from '@/i18n/i18n';
import { Input } from '@/widgets/inputs/Input';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

type EditDialogProps = {
  title: string;
  /** Tells the user which values are allowed */
  range: string;
  value: string;
  /** Called on each change with the typed text and the previous text. Returns the text to show. */
  onType: (typed: string, before: string) => string;
  /** Converts the typed text to a valid value when the user taps "Done". */
  accepted: (typed: string) => string;
  /** Called without a value when the dialog is cancelled */
  onClose: (value?: string) => void;
};

/** A dialog for typing an exact value. Only its buttons close it. */
export function EditDialog({ title, range, value, onType, accepted, onClose }: EditDialogProps) {
  const [pending, setPending] = useState(value);
  return (
    <TitledDialog
      back={{
        label: t('common.actions.cancel'),
        onPress: () => onClose(),
        testID: 'emi-dialog-cancel-button',
      }}
      onward={{
        label: t('common.actions.done'),
        onPress: () => onClose(accepted(pending)),
        testID: 'emi-dialog-done-button',
      }}
      title={title}
    >
      <Text color={lightColors.grey3} variant="h5">
        {range}
      </Text>
      <Input
        aria-label={title}
        autoFocus
        keyboardType="numeric"
        onChangeText={typed => setPending(withoutLeadingZeros(onType(typed, pending)))}
        returnKeyType="done"
        selectTextOnFocus
        testID="emi-dialog-input"
        value={pending}
      />
    </TitledDialog>
  );
}
