export type ShownValue = string | number | boolean | null | undefined;

/** Records leave out what nobody entered, or hold an empty text or 0 for it. */
export const shownValue = (value: ShownValue) => value || 'N/A';
