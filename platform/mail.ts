import { composeAsync, isAvailableAsync, type MailComposerOptions } from 'expo-mail-composer';

export type Mail = MailComposerOptions;

export const isMailAvailable = isAvailableAsync;

/** Opens the mail composer. The app doesn't learn whether the user then sends the mail. */
export async function composeMail(mail: Mail): Promise<void> {
  await composeAsync(mail);
}
