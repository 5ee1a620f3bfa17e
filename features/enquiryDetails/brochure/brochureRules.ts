import { isFeatureEnabledGrowthBook } from '@/core/settings/remoteSettings';
import { type SendBrochureModalState } from '@/core/store/sendBrochureModal';
import { validateEmailRegex } from '@/core/values/checks';
import { validateMobileRegex } from '@/core/values/phones';
import { idOf } from '@/core/values/selection';
import { passes } from '@/widgets/form/passes';

export const offersPhone = () =>
  isFeatureEnabledGrowthBook('SMS_MODULE') && isFeatureEnabledGrowthBook('SEND_BROCHURE_SMS_MODULE');

/** Only the address is left to tick. */
const isEmailTheOnlyWay = () =>
  isFeatureEnabledGrowthBook('SMS_MODULE') && !isFeatureEnabledGrowthBook('SEND_BROCHURE_SMS_MODULE');

export const hasModel = ({ selectedModel }: SendBrochureModalState) =>
  passes([[!idOf(selectedModel), 'sendBrochure.errors.model']]);

export function validateSendBrochure(choices: SendBrochureModalState): boolean {
  const { email, phoneNumber, isShareViaEmailSelected: byEmail, isShareViaPhoneSelected: byPhone } = choices;
  const phoneCheck = validateMobileRegex(phoneNumber);
  return (
    hasModel(choices) &&
    passes([
      [isEmailTheOnlyWay() && !byEmail, 'sendBrochure.errors.chooseEmailCheckBox'],
      [!byEmail && !byPhone, 'sendBrochure.errors.chooseEmailPhoneNumberCheckBox'],
      [byEmail && !email, 'sendBrochure.errors.email'],
      [byPhone && !phoneNumber, 'sendBrochure.errors.Phone'],
      [byPhone && phoneCheck.error, () => phoneCheck.message],
      [byEmail && !validateEmailRegex(email.trim()), 'sendBrochure.errors.validEmail'],
    ])
  );
}
