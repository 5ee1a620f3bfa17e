import { StyleSheet } from 'react-native';
import { clearAuthData } from '@/core/store/auth';
import { useAppDispatch } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { openPasswordPage } from '@/platform/authBrowser';
import { formatError } from '@/services/serviceResult';
import { addressOfProviderPage } from '@/shell/session/providerPages';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

export function ForgotPasswordLink() {
  const dispatch = useAppDispatch();
  const openForgotPassword = async () => {
    try {
      const address = await addressOfProviderPage('forgotPassword');
      dispatch(clearAuthData());
      await openPasswordPage(address, lightColors.primary);
    } catch (fault) {
      console.warn('Error opening forgot password link:', formatError(fault));
    }
  };
  return (
    <Text variant="h5" style={styles.line}>
      {t('login.headings.forgotPassword')}{' '}
      <Text
        variant="h5"
        role="link"
        style={globalStyles.textLink}
        onPress={() => void openForgotPassword()}
        testID="forgot-password-link"
      >
        {t('login.actions.reset')}
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({ line: { marginTop: 20, paddingVertical: 10, textAlign: 'center' } });
