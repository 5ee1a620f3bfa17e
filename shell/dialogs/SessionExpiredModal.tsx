import { Modal, StyleSheet, View } from 'react-native';
import { closeSessionExpiredModal } from '@/core/store/modal';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { logout } from '@/shell/session/signOut';
import { Button } from '@/widgets/Button';
import { CustomToast } from '@/widgets/CustomToast';
import { TransparentPressableWrapper } from '@/widgets/modals/TransparentPressableWrapper';
import { Text } from '@/widgets/theme/Text';

/** Tells that the back end has ended the session. The back key closes it, to copy down what was being typed. */
export function SessionExpiredModal() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(({ modal }) => modal.isSessionExpiredModalVisible);

  const close = () => dispatch(closeSessionExpiredModal());

  function signOut() {
    void logout();
    close();
  }

  return (
    <Modal animationType="fade" onRequestClose={close} transparent visible={isVisible}>
      <TransparentPressableWrapper containerStyle={styles.card}>
        <Text role="heading" variant="h3" weight="bold">
          {t('common.headings.sessionExpired')}
        </Text>
        <Text>{t('common.info.sessionExpiredMessage')}</Text>
        <View style={styles.buttons}>
          <Button buttonRounded="sm" onPress={signOut} testID="session-expired-button">
            {t('common.actions.okay')}
          </Button>
        </View>
      </TransparentPressableWrapper>
      {isVisible && <CustomToast />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, width: 320, paddingHorizontal: 20 },
  buttons: { alignItems: 'flex-end' },
});
