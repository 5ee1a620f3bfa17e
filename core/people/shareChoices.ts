/** Whether the server sends the e-mail, or the user sends it with the device's mail app. */
export type EmailSendingType = 'NO_REPLY_EMAIL' | 'SYSTEM_APPLICATION';

/** How the user wants to share a document: the recipient, and whether to send it by e-mail, by text message or both. */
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
