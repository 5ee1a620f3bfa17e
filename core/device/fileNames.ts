/** Returns a new, random name for a document. Default: a PDF. */
export function generateRandomFileName(prefix = '', extension = 'pdf'): string {
  const characters = Array.from({ length: 10 }, () => Math.floor(Math.random() * 36).toString(36));
  return `${prefix}_${extension}_${characters.join('')}.${extension}`;
}

/**
 * Returns the current UTC time as 14 digits: "20261224183000". File names contain it, so that two documents for the
 * same customer don't get the same name.
 */
export const timeStamp = () => new Date().toISOString().slice(0, 19).replace(/\D/g, '');

export const generateExtensionFromName = (fileName: string) => fileName.slice(fileName.lastIndexOf('.') + 1);

// Path separators and control characters, either plain or percent-encoded (once or repeatedly).
const unsafe = /[/\\\u0000-\u001f\u007f]|%(?:25)*(?:2f|5c|[01][0-9a-f]|7f)/gi;
const onlyDots = /^(?:\.|%(?:25)*2e)*$/i;

/**
 * Removes path separators and other unsafe characters from a file name that comes from outside the app. Otherwise, the
 * name could lead to another folder. If no valid name is left, returns `generatedName`.
 */
export function safeFileName(name: string, generatedName = `file-${Date.now()}`): string {
  const cleaned = name.replace(unsafe, '').trim();
  const isName = !onlyDots.test(cleaned) && cleaned.search(unsafe) < 0;
  return isName ? cleaned : generatedName;
}
