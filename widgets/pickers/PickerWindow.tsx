import { type ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { Button } from '@/widgets/Button';
import { TransparentPressableWrapper } from '@/widgets/modals/TransparentPressableWrapper';
import { screenWidth } from '@/widgets/theme/theme';

type Props = {
  /** Begins the names by which tests find the parts. */
  name: string;
  children: ReactNode;
  onCancel: () => void;
  onApply: () => void;
};

/** A window that only its two buttons leave. */
export function PickerWindow({ name, children, onCancel, onApply }: Props) {
  return (
    <Modal transparent visible animationType="fade" testID={name}>
      <TransparentPressableWrapper
        onClose={() => {}}
        containerStyle={[styles.card]}
        testID={`${name}-backdrop`}
      >
        {children}
        <View style={styles.buttons}>
          <Button
            buttonColorVariant="white"
            buttonRounded="sm"
            fill
            onPress={onCancel}
            testID={`${name}-cancel-button`}
          >
            {t('common.actions.cancel')}
          </Button>
          <Button
            buttonColorVariant="primaryRed"
            buttonRounded="sm"
            fill
            onPress={onApply}
            testID={`${name}-apply-button`}
          >
            {t('common.actions.apply')}
          </Button>
        </View>
      </TransparentPressableWrapper>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { width: 0.9 * screenWidth },
  buttons: { flexDirection: 'row', gap: 10, paddingTop: 10 },
});
