import { isOn } from '@/core/settings/remoteSettings';
import { passes } from '@/widgets/form/passes';

/** Tells whether the sign-in form is complete. If not, shows a warning about the first missing input. */
export function validateLogin(username: string, password: string, hasAcknowledged: boolean): boolean {
  const hasForm = isOn('BIOMETRIC_ENABLED');
  return passes(
    [
      [hasForm && !username, 'login.errors.enterName'],
      [hasForm && !password, 'login.errors.enterPassword'],
      [isOn('LOGIN_PRIVACY_POLICY') && !hasAcknowledged, 'login.errors.acceptPrivacyPolicy'],
    ],
    'warning',
  );
}
