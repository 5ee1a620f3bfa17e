import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/widgets/buttons/Button';
import { corner, space } from '@/widgets/theme/tokens';
import { DialogTitle } from './DialogTitle';

type ModalContainerProps = {
  label: string;
  children?: ReactNode;
  onCancel?: () => void;
  onApply?: () => void;
  cancelLabel?: string;
  applyLabel?: string;
  renderCancelButton?: boolean;
  renderApplyButton?: boolean;
};

const buttonLook: ButtonProps = {
  buttonRounded: 'sm',
  fill: true,
  labelProps: { adjustsFontSizeToFit: true, numberOfLines: 2, weight: 'bold' },
};

/** The content of a dialog: a title, the children and up to two buttons, which don't close the dialog by themselves. */
export function ModalContainer({
  label,
  children,
  onCancel,
  onApply,
  cancelLabel,
  applyLabel,
  renderCancelButton = false,
  renderApplyButton = false,
}: ModalContainerProps) {
  return (
    <View style={styles.body} testID="modal-container">
      <View style={styles.header}>
        <DialogTitle testID="modal-label">{label}</DialogTitle>
      </View>
      {children}
      <View style={styles.buttons}>
        {renderCancelButton && (
          <Button
            {...buttonLook}
            buttonColorVariant="white"
            onPress={onCancel}
            testID="modal-container-cancel-button"
          >
            {cancelLabel}
          </Button>
        )}
        {renderApplyButton && (
          <Button
            {...buttonLook}
            buttonColorVariant="primaryRed"
            onPress={onApply}
            testID="modal-container-apply-button"
          >
            {applyLabel}
          </Button>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: 5, minWidth: '100%', paddingHorizontal: space.md, borderRadius: corner.sm },
  header: { paddingVertical: space.md },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingTop: space.lg },
});
