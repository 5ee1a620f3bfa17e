/** Returns a text in the form that test ids use: lower case, with dashes. */
export function concateWithDash(text: string): string;
export function concateWithDash(text: string | null | undefined): string | undefined;
export function concateWithDash(text: string | null | undefined) {
  return text?.toLowerCase().replace(/\s+/g, '-');
}
