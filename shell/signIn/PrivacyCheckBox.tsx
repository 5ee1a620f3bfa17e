import { openEmailLinking } from '@/core/device/links';
import { getValueFromGrowthBook } from '@/core/settings/remoteSettings';
import { t } from '@/i18n/i18n';
import { CheckBox } from '@/widgets/inputs/CheckBox';
import { globalStyles } from '@/widgets/theme/globalStyles';
import { Text } from '@/widgets/theme/Text';

export function PrivacyCheckBox(props: { checked: boolean; setChecked: (checked: boolean) => void }) {
  const openPolicy = () => {
    const url = getValueFromGrowthBook('EMPLOYEE_PRIVACY_POLICY_LINK');
    if (url) void openEmailLinking(url);
  };
  return (
    <CheckBox {...props} testID="privacy-checkbox">
      <Text variant="h5">
        {t('login.headings.agree')}{' '}
        <Text
          variant="h5"
          role="link"
          style={globalStyles.textLink}
          onPress={openPolicy}
          testID="privacy-link"
        >
          {t('login.actions.privacyPolicy')}
        </Text>
      </Text>
    </CheckBox>
  );
}
