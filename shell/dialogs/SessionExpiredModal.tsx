import { closeSessionExpiredModal } from '@/core/store/modal';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { leaveEndedSession } from '@/shell/session/signOut';
import { TitledDialog } from '@/widgets/modals/TitledDialog';
import { Text } from '@/widgets/theme/Text';

/**
 * Tells the user that the session has expired. They can close this dialog with the back key and stay on the page, for
 * example to copy a text that they were typing.
 */
export function SessionExpiredModal() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(({ modal }) => modal.isSessionExpiredModalVisible);

  const close = () => dispatch(closeSessionExpiredModal());

  function signOut() {
    void leaveEndedSession();
    close();
  }

  return (
    <TitledDialog
      isVisible={isVisible}
      onClose={close}
      onward={{ label: t('common.actions.okay'), onPress: signOut, testID: 'session-expired-button' }}
      title={t('common.headings.sessionExpired')}
    >
      <Text>{t('common.info.sessionExpiredMessage')}</Text>
    </TitledDialog>
  );
}
