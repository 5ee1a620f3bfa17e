/** Does nothing on a phone, because touch needs no focus, and a screen reader finds an opened sheet by itself. */
export const moveFocusTo = (_start: unknown) => undefined;
