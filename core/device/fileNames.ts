/** A new name for a document, by default a PDF. */
export function generateRandomFileName(prefix = '', extension = 'pdf'): string {
  const characters = Array.from({ length: 10 }, () => Math.floor(Math.random() * 36).toString(36));
  return `${prefix}_${extension}_${characters.join('')}.${extension}`;
}

/** The moment in UTC as fourteen digits, by which documents of the same customer are told apart. */
export const timeStamp = () => new Date().toISOString().slice(0, 19).replace(/\D/g, '');

export const generateExtensionFromName = (fileName: string) => fileName.slice(fileName.lastIndexOf('.') + 1);

// Separators and control characters, as they are or percent-encoded (also more than once).
const unsafe = /[/\\\u0000-\u001f\u007f]|%(?:25)*(?:2f|5c|[01][0-9a-f]|7f)/gi;
const onlyDots = /^(?:\.|%(?:25)*2e)*$/i;

/** A name from outside that can't lead out of its folder. One that isn't a name gets a generated one. */
export function safeFileName(name: string, generatedName = `file-${Date.now()}`): string {
  const cleaned = name.replace(unsafe, '').trim();
  const isName = !onlyDots.test(cleaned) && cleaned.search(unsafe) < 0;
  return isName ? cleaned : generatedName;
}
