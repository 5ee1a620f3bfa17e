import { isOn } from '@/core/settings/remoteSettings';
import { type SendBrochureModalState } from '@/core/store/sendBrochureModal';
import { idOf } from '@/core/values/selection';
import { passes } from '@/widgets/form/passes';
import { shareFaults } from '@/widgets/share/shareFaults';

export const offersPhone = () => isOn('SMS_MODULE') && isOn('SEND_BROCHURE_SMS_MODULE');

/**
 * Tells whether the error message should mention only email, because the market uses SMS, but not for brochures. In
 * markets without any SMS, the message mentions the phone number nevertheless.
 */
const isEmailTheOnlyWay = () => isOn('SMS_MODULE') && !isOn('SEND_BROCHURE_SMS_MODULE');

export const hasModel = ({ selectedModel }: SendBrochureModalState) =>
  passes([[!idOf(selectedModel), 'sendBrochure.errors.model', 'selectedModel']]);

export const validateSendBrochure = (choices: SendBrochureModalState): boolean =>
  hasModel(choices) && passes(shareFaults(choices, !isEmailTheOnlyWay(), true));
