import { composeAsync, isAvailableAsync, type MailComposerOptions } from 'expo-mail-composer';

export type Mail = MailComposerOptions;

export const isMailAvailable = isAvailableAsync;

/** Opens the mail composer. Whether the user really sends the mail stays unknown. */
export async function composeMail(mail: Mail): Promise<void> {
  await composeAsync(mail);
}
