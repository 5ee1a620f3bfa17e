/** A text as part of a test id. */
export function concateWithDash(text: string): string;
export function concateWithDash(text: string | null | undefined): string | undefined;
export function concateWithDash(text: string | null | undefined) {
  return text?.toLowerCase().replace(/\s+/g, '-');
}
