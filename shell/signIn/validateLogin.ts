import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { toast } from '@/core/screen/toast';
import { t, type TextKey } from '@/i18n/i18n';

/** Warns of the first thing that is missing. */
export function validateLogin(username: string, password: string, hasAcknowledged: boolean): boolean {
  const hasForm = isFeatureEnabledGrowthBook('BIOMETRIC_ENABLED');
  const missing: [boolean, TextKey][] = [
    [hasForm && !username, 'login.errors.enterName'],
    [hasForm && !password, 'login.errors.enterPassword'],
    [
      isFeatureEnabledGrowthBook('LOGIN_PRIVACY_POLICY') && !hasAcknowledged,
      'login.errors.acceptPrivacyPolicy',
    ],
  ];
  const first = missing.find(([isMissing]) => isMissing);
  if (first) toast.warning(t(first[1]));
  return !first;
}
