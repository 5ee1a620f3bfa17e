import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsBusy } from '@/core/screen/whileBusy';
import { t } from '@/i18n/i18n';
import { ScrollViewWrapper } from '@/widgets/layout/ScrollViewWrapper';
import { DialogButtons } from '@/widgets/modals/DialogButtons';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { SvgIcon } from '@/widgets/theme/SvgIcon';
import { Text } from '@/widgets/theme/Text';
import { space } from '@/widgets/theme/tokens';
import { useCustomInsets } from '@/widgets/theme/useCustomInsets';

type ShareDialogProps = {
  title: string;
  /** Called by the close button, the back key and a tap beside the card. */
  onClose: () => void;
  onSend: () => void;
  children: ReactNode;
  /** Prefix for the test ids of the two buttons. */
  idPrefix: string;
  /** Test id of the window. */
  testID?: string;
};

/** A dialog at the bottom of the window for sending a document. Its button is disabled while the app is busy. */
export function ShareDialog({ title, onClose, onSend, children, idPrefix, testID }: ShareDialogProps) {
  const isBusy = useIsBusy();
  const { bottom } = useCustomInsets();
  return (
    <DialogWindow
      animationType="slide"
      closeOnBackgroundClick
      containerStyle={[styles.card, { paddingBottom: space.lg + bottom }]}
      onClose={onClose}
      testID={testID}
      transparentContainerStyle={styles.atTheFoot}
    >
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title} weight="bold">
          {title}
        </Text>
        <SvgIcon
          accessibilityLabel={t('common.actions.close')}
          icon="Close"
          onPress={onClose}
          testID={`${idPrefix}-close-button`}
        />
      </View>
      <ScrollViewWrapper style={styles.content}>{children}</ScrollViewWrapper>
      <DialogButtons
        onward={{
          label: t('sendBrochure.actions.send'),
          isLoading: isBusy,
          onPress: onSend,
          testID: `${idPrefix}-send-button`,
        }}
      />
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  atTheFoot: { justifyContent: 'flex-end' },
  card: {
    width: '100%',
    maxWidth: 700,
    maxHeight: '95%',
    paddingHorizontal: space.lg,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingBottom: space.md },
  title: { flex: 1 },
  content: { flexGrow: 0, flexShrink: 1 },
});
