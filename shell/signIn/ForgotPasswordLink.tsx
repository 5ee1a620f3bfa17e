import { StyleSheet } from 'react-native';
import { clearAuthData } from '@/core/store/auth';
import { useAppDispatch } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { openPasswordPage } from '@/platform/authBrowser';
import { formatError } from '@/services/serviceResult';
import { providerPageUrl } from '@/shell/session/providerPages';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Pressable } from '@/widgets/theme/Pressable';
import { Text } from '@/widgets/theme/Text';
import { lightColors } from '@/widgets/theme/theme';

export function ForgotPasswordLink() {
  const dispatch = useAppDispatch();
  const openForgotPassword = async () => {
    try {
      const url = await providerPageUrl('forgotPassword');
      dispatch(clearAuthData());
      await openPasswordPage(url, lightColors.primary);
    } catch (error) {
      console.warn('Error opening forgot password link:', formatError(error));
    }
  };
  return (
    <Pressable
      accessibilityRole="link"
      onPress={() => void openForgotPassword()}
      style={styles.line}
      testID="forgot-password-link"
    >
      <Text variant="h5">
        {t('login.headings.forgotPassword')}{' '}
        <Text variant="h5" style={globalStyles.textLink}>
          {t('login.actions.reset')}
        </Text>
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: 18,
    paddingHorizontal: 10,
  },
});
