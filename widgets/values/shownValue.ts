export type ShownValue = string | number | boolean | null | undefined;

/**
 * Returns "N/A" for a missing value. An empty text and 0 count as missing, too, because records may contain them if
 * nobody has entered a value.
 */
export const shownValue = (value: ShownValue) => value || 'N/A';
