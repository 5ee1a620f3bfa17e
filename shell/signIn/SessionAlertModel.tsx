import { StyleSheet, View } from 'react-native';
import { encryptedStorage, StorageKeys } from '@/core/device/storage';
import { cancelAllRequests } from '@/core/http/client';
import { removeGrowthBookAttributesForUser } from '@/core/settings/flagClient';
import { setLoading, setSessionAlertModelVisible } from '@/core/store/app';
import { clearAuthData } from '@/core/store/auth';
import { clearLocalData } from '@/core/store/localData';
import { type AppDispatch, useAppDispatch, useAppSelector } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { clearCookies } from '@/platform/cookieJar';
import { continueLoginFlow } from '@/shell/session/finishSignIn';
import { Button } from '@/widgets/buttons/Button';
import { DialogTitle } from '@/widgets/modals/DialogTitle';
import { DialogWindow } from '@/widgets/modals/DialogWindow';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';
import { useCustomInsets } from '@/widgets/theme/useCustomInsets';

/**
 * Cancels this sign-in. Doesn't tell the back end, because a sign-out request would also end the session on the other
 * device.
 */
async function stayLoggedOut(dispatch: AppDispatch) {
  void cancelAllRequests();
  void encryptedStorage.removeItem(StorageKeys.fcmToken);
  dispatch(clearLocalData());
  removeGrowthBookAttributesForUser();
  await clearCookies();
  dispatch(clearAuthData());
  dispatch(setSessionAlertModelVisible(false));
}

async function endOtherSession(dispatch: AppDispatch) {
  dispatch(setSessionAlertModelVisible(false));
  dispatch(setLoading(true));
  await continueLoginFlow(true);
}

/** Asks a user who is also signed in on another device whether to end that session or to cancel this sign-in. */
export function SessionAlertModel() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.app.sessionAlertModelVisible);
  const { bottom } = useCustomInsets();
  return (
    <DialogWindow
      isVisible={isVisible}
      animationType="slide"
      transparentContainerStyle={[styles.atBottom, { paddingBottom: bottom + 16 }]}
      containerStyle={styles.card}
      testID="session-alert"
    >
      <DialogTitle>{t('sessionAlert.headings.sessionAlertHeading')}</DialogTitle>
      <View style={styles.message}>
        <Text>{t('sessionAlert.placeholders.sessionAlertMessage1')}</Text>
        <Text>{t('sessionAlert.placeholders.sessionAlertMessage2')}</Text>
      </View>
      <Button
        buttonColorVariant="white"
        buttonRounded="sm"
        buttonStyle={styles.outlinedButton}
        labelStyle={[{ color: lightColors.primaryRed }]}
        onPress={() => void stayLoggedOut(dispatch)}
        testID="stay-logged-out-button"
      >
        {t('sessionAlert.actions.stayLoggedOut')}
      </Button>
      <Button
        buttonColorVariant="primaryRed"
        buttonRounded="sm"
        buttonStyle={styles.button}
        onPress={() => void endOtherSession(dispatch)}
        testID="end-other-session-button"
      >
        {t('sessionAlert.actions.endOtherSessionAndContinue')}
      </Button>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  atBottom: { justifyContent: 'flex-end', padding: 16 },
  card: { width: '100%', maxWidth: 480, gap: 10, paddingHorizontal: 20 },
  message: { gap: 4, paddingVertical: 10 },
  button: { minHeight: 44 },
  outlinedButton: { minHeight: 44, borderColor: lightColors.primaryRed },
});
