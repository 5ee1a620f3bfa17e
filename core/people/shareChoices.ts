/** The server sends the mail, or the device's own mail composer. */
export type EmailSendingType = 'NO_REPLY_EMAIL' | 'SYSTEM_APPLICATION';

/** To which customer a document goes, and in which way. */
export type ShareChoices = {
  email: string;
  phoneNumber: string;
  isShareViaEmailSelected: boolean;
  isShareViaPhoneSelected: boolean;
  emailSendingType: EmailSendingType;
};

export const noShareChoices: ShareChoices = {
  email: '',
  phoneNumber: '',
  isShareViaEmailSelected: false,
  isShareViaPhoneSelected: false,
  emailSendingType: 'NO_REPLY_EMAIL',
};
