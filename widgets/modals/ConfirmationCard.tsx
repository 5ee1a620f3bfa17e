import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/widgets/buttons/Button';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { DialogTitle } from './DialogTitle';

export type ConfirmationCardProps = {
  title?: string;
  message?: string;
  cancelText?: string;
  confirmText?: string;
  onCancelClick?: () => void;
  onConfirmClick?: () => void;
  /** `header`, `body` and `footer` replace the title, the message and the buttons that are made from the texts. */
  header?: ReactNode;
  body?: ReactNode;
  footer?: ReactNode;
  /** Prefix for the test ids of the parts. */
  idPrefix: string;
};

const buttonLook: ButtonProps = { buttonRounded: 'sm', fill: true, labelProps: { variant: 'h5' } };

const isFilled = (text?: string): text is string => Boolean(text?.trim());

/**
 * The content of a dialog that asks a question, with up to two buttons for the answers. Parts without a text aren't
 * rendered.
 */
export function ConfirmationCard(props: ConfirmationCardProps) {
  const { title, message, cancelText, confirmText, idPrefix } = props;
  return (
    <View style={styles.card}>
      {props.header ?? (isFilled(title) && <DialogTitle testID={`${idPrefix}-title`}>{title}</DialogTitle>)}
      {props.body ??
        (isFilled(message) && (
          <Text style={styles.message} testID={`${idPrefix}-message`}>
            {message}
          </Text>
        ))}
      {props.footer ??
        ((cancelText || confirmText) && (
          <View style={styles.buttons}>
            {isFilled(cancelText) && (
              <Button
                {...buttonLook}
                buttonColorVariant="white"
                onPress={() => props.onCancelClick?.()}
                testID={`${idPrefix}-cancel-button`}
              >
                {cancelText}
              </Button>
            )}
            {isFilled(confirmText) && (
              <Button
                {...buttonLook}
                buttonColorVariant="primaryRed"
                onPress={() => props.onConfirmClick?.()}
                testID={`${idPrefix}-confirm-button`}
              >
                {confirmText}
              </Button>
            )}
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Limit the width of the card: on a tablet, wider lines would be hard to read, and the buttons would be far apart.
  card: { maxWidth: 420, paddingHorizontal: space.lg },
  message: { paddingVertical: space.md },
  buttons: { flexDirection: 'row', gap: space.md, paddingTop: space.md },
});
