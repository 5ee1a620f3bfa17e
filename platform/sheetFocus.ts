/** Does nothing, because on a phone a screen reader finds an opened sheet by itself. */
export const moveFocusTo = (_start: unknown) => undefined;
