export type ShownValue = string | number | boolean | null | undefined;

/** Returns "N/A" for a value that nobody has entered: records leave it out, or contain an empty text or 0. */
export const shownValue = (value: ShownValue) => value || 'N/A';
