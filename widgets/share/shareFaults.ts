import { validateEmailRegex } from '@/core/values/checks';
import { type Fault } from '@/widgets/form/passes';
import { type ShareChoices } from './ShareViaRows';

/** What keeps a document from being sent. */
export const shareFaults = (choices: ShareChoices, offersPhone: boolean): Fault[] => {
  const { isShareViaEmailSelected: byEmail, isShareViaPhoneSelected: byPhone, email, phoneNumber } = choices;
  return [
    [offersPhone && !byEmail && !byPhone, 'sendBrochure.errors.chooseEmailPhoneNumberCheckBox'],
    [!offersPhone && !byEmail, 'sendBrochure.errors.chooseEmailCheckBox'],
    [byEmail && !email.trim(), 'sendBrochure.errors.email'],
    [byPhone && !phoneNumber, 'sendBrochure.errors.Phone'],
    [byEmail && !validateEmailRegex(email.trim()), 'sendBrochure.errors.validEmail'],
  ];
};
