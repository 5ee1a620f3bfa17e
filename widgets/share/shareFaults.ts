import { type ShareChoices } from '@/core/people/shareChoices';
import { validateEmailRegex } from '@/core/values/checks';
import { validateMobileRegex } from '@/core/values/phones';
import { type Fault } from '@/widgets/form/passes';

/**
 * Returns the validation rules for sending a document or link. Set `checksNumber` if the service needs a valid phone
 * number.
 */
export function shareFaults(choices: ShareChoices, offersPhone: boolean, checksNumber = false): Fault[] {
  const { isShareViaEmailSelected: byEmail, isShareViaPhoneSelected: byPhone, email, phoneNumber } = choices;
  const number = validateMobileRegex(phoneNumber);
  return [
    [offersPhone && !byEmail && !byPhone, 'sendBrochure.errors.chooseEmailPhoneNumberCheckBox', 'email'],
    [!offersPhone && !byEmail, 'sendBrochure.errors.chooseEmailCheckBox', 'email'],
    [byEmail && !email.trim(), 'sendBrochure.errors.email', 'email'],
    [byPhone && !phoneNumber, 'sendBrochure.errors.Phone', 'phoneNumber'],
    [byPhone && checksNumber && number.error, () => number.message, 'phoneNumber'],
    [byEmail && !validateEmailRegex(email.trim()), 'sendBrochure.errors.validEmail', 'email'],
  ];
}
