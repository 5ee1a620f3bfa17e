import { StyleSheet, View } from 'react-native';
import { closeSessionExpiredModal } from '@/core/store/modal';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { logout } from '@/shell/session/signOut';
import { Button } from '@/widgets/buttons/Button';
import { Text } from '@/widgets/theme/Text';
import { AlertDialog } from './AlertDialog';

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
    <AlertDialog isVisible={isVisible} onClose={close} title={t('common.headings.sessionExpired')}>
      <Text>{t('common.info.sessionExpiredMessage')}</Text>
      <View style={styles.buttons}>
        <Button buttonRounded="sm" onPress={signOut} testID="session-expired-button">
          {t('common.actions.okay')}
        </Button>
      </View>
    </AlertDialog>
  );
}

const styles = StyleSheet.create({ buttons: { alignItems: 'flex-end' } });
