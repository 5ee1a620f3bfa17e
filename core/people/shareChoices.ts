/** Whether the server sends the e-mail, or the user sends it with the device's mail app. */
export type EmailSendingType = 'NO_REPLY_EMAIL' | 'SYSTEM_APPLICATION';

/** Where a document is sent to, and in which ways. */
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
